/*
 * Describes six further campuses as literal geography, with no link to the walk stops, so moving
 * anything here means editing its numbers. Lines meet because they repeat or touch the same
 * points: the ring road of NEW_YANYUAN starts and ends at 500,560, then runs on to 500,630, which
 * lies on the street below, and its gate stands at 500,600 on that spur. Shift one of these and
 * the others have to follow. Features a campus lacks are left out, as visitors are in all six,
 * which leaves the foot of those maps without onlookers.
 */
import { type Geography, plot, sight } from "../geography"

/** A long campus on the bank of the university town's river. */
const SIGS: Geography = {
  campus: "ZUR_SIGS",
  scale: 1.45,
  grounds: ["82,560 82,250 170,90 500,70 780,130 950,300 950,560 700,600 520,680 250,660"],
  streets: ["48,790 48,240 146,58 505,36 800,98 1030,320"],
  roads: [
    "48,306 200,300 400,290 480,262 640,262 790,262 860,330 900,420 900,520",
    "200,300 190,520 300,600 480,590 560,480 720,500 900,520",
    "480,262 500,80",
  ],
  rivers: ["1030,610 820,630 680,640 560,715 300,716 -30,660", "640,-30 570,80 605,190"],
  lakes: ["575,170 630,160 640,205 600,222 570,205"],
  parks: ["540,90 770,140 860,240 760,250 520,240", "560,520 900,535 700,595 520,660"],
  quarters: [
    ["90,80 490,70 470,280 90,290", "tower", "dorm"],
    ["90,310 950,280 950,560 500,680 90,640", "lab", "tower", "lab"],
  ],
  sights: [sight("gate", [96, 300], 1.4), sight("waveLibrary", [690, 248], 1.35)],
  houses: [
    plot("gym", [400, 352], 78, 52),
    plot("tower", [364, 462], 50, 70),
    plot("tower", [622, 305], 50, 60),
    plot("canteen", [540, 314], 66, 44),
    plot("brick", [540, 384], 66, 44),
    plot("canteen", [700, 300], 66, 44),
  ],
  fields: [plot("track", [330, 545], 130, 68), plot("pool", [452, 520], 62, 36)],
  trees: ["palm", "leafy", "palm", "shady", "blossom"],
  hills: "870,110 950,150 940,80",
  boats: "740,640",
  compass: [900, 680],
}

/** One block of the city, with a garden in its middle and a hospital across the street. */
const MEDICAL: Geography = {
  campus: "DOD_MEDICAL",
  scale: 1.4,
  grounds: ["82,60 950,60 950,560 740,560 740,660 82,660"],
  streets: ["46,-30 46,760", "-30,692 1030,692", "46,28 1030,28", "772,692 772,592 1030,592"],
  roads: [
    "46,296 250,296 660,300 950,310",
    "250,60 250,692",
    "660,60 660,300 660,560 660,692",
    "250,410 660,410 950,410",
    "250,170 660,170",
  ],
  lakes: ["420,520 470,496 560,506 590,556 520,590 440,576"],
  parks: ["370,425 645,425 645,645 370,645"],
  quarters: [
    ["670,60 950,60 950,560 670,560", "dorm", "tower", "dorm"],
    ["82,60 660,60 660,660 82,660", "brick", "college", "lab", "brick"],
  ],
  sights: [
    sight("gate", [100, 290], 1.4),
    sight("clockHall", [450, 150], 1.45),
    sight("pavilion", [500, 470], 1.4),
    sight("hospital", [880, 672], 1.35),
  ],
  houses: [plot("gym", [140, 500], 86, 56), plot("library", [540, 240], 100, 62)],
  fields: [
    plot("track", [458, 354], 130, 70),
    plot("basketball", [140, 600], 70, 42),
    plot("tennis", [590, 356], 62, 38),
  ],
  trees: ["leafy", "ginkgo", "shady", "ginkgo", "blossom"],
  compass: [140, 140],
}

/** A ring road round a lake, under the western hills. */
const NEW_YANYUAN: Geography = {
  campus: "DOD_CHANGPING_NEW",
  scale: 1.35,
  grounds: ["50,520 50,70 360,60 520,110 800,130 955,230 955,520 700,600 260,600"],
  streets: ["-30,570 250,630 710,630 1030,530"],
  roads: [
    "500,560 200,520 110,380 130,210 330,180 560,170 820,200 900,330 840,500 500,560 500,630",
    "330,180 340,60",
  ],
  lakes: ["660,215 730,205 790,250 770,310 705,300 690,255"],
  bridges: ["752,212 700,290"],
  parks: ["600,185 810,215 860,340 690,350"],
  quarters: [
    ["50,60 400,60 320,330 50,400", "dorm"],
    ["780,330 955,230 955,540 700,600", "dorm", "tower"],
    ["50,400 400,100 800,130 780,600 50,600", "brick", "brick", "lab"],
  ],
  sights: [
    sight("clockHall", [450, 256], 1.45),
    sight("gate", [500, 600], 1.4),
    sight("pavilion", [815, 280], 1.3),
  ],
  houses: [
    plot("brick", [500, 402], 92, 50),
    plot("gym", [700, 480], 78, 52),
    plot("brick", [915, 250], 64, 44),
  ],
  fields: [plot("track", [300, 450], 140, 74), plot("lawn", [520, 490], 100, 40)],
  trees: ["leafy", "pine", "blossom", "shady", "ginkgo"],
  hills: "560,70 660,84 760,70 850,110 940,130 920,66",
  compass: [925, 595],
}

/** A clearing in the woods, at the foot of the mountains. */
const CHANGPING: Geography = {
  campus: "DOD_CHANGPING",
  scale: 1.55,
  grounds: ["45,580 45,240 250,200 420,130 640,170 800,250 960,400 950,570 700,620 560,690 300,660"],
  streets: ["-30,700 280,700 540,730 760,660 1030,640"],
  roads: [
    "520,725 520,440 740,440 810,480 820,538",
    "520,440 300,440 150,400 110,320",
    "150,400 130,540 300,600 520,560 700,560 900,520",
  ],
  rivers: ["330,-30 350,60 300,150 260,240 230,290"],
  lakes: ["190,290 240,262 290,290 270,345 205,345"],
  parks: ["50,245 420,140 640,180 790,255 560,215 330,260 300,380", "300,615 700,575 560,685"],
  quarters: [["300,230 800,230 950,420 940,560 120,580 120,400", "brick", "brick", "courtyard"]],
  sights: [
    sight("mainBuilding", [110, 296], 1.05),
    sight("clockHall", [630, 368], 1.5),
    sight("gate", [520, 676], 1.5),
    sight("radioDish", [740, 300], 1.5),
  ],
  houses: [plot("gym", [890, 470], 84, 54)],
  fields: [
    plot("track", [492, 376], 136, 74),
    plot("lawn", [650, 498], 130, 56),
    plot("orchard", [880, 710], 120, 40),
  ],
  trees: ["pine", "pine", "shady", "ginkgo", "leafy"],
  hills: "60,120 170,90 130,180 250,130 440,80 540,110 640,76 720,140 820,110 850,210 940,170 950,280",
  compass: [90, 635],
}

/** A walled yard among the orchards of the plain. */
const DAXING: Geography = {
  campus: "DOD_DAXING",
  scale: 1.6,
  grounds: ["80,580 80,220 330,220 330,110 800,110 800,300 950,300 950,580 620,580 620,650 260,650 260,580"],
  streets: ["44,-30 44,790", "44,700 1030,700"],
  roads: [
    "44,306 250,306 380,306 400,220 740,220 740,450 740,520 400,520 380,306",
    "740,450 950,450",
    "440,520 440,700",
  ],
  rivers: ["-30,60 300,70 600,50 860,70 900,200 1030,240"],
  lakes: ["150,380 220,360 290,390 270,450 180,450"],
  parks: ["95,330 340,330 340,480 95,480"],
  quarters: [
    ["750,110 950,300 950,580 620,580", "dorm"],
    ["80,220 330,110 800,110 740,650 80,650", "college", "dorm", "lab"],
  ],
  sights: [sight("gate", [100, 300], 1.5), sight("pavilion", [305, 385], 1.5)],
  houses: [
    plot("gym", [440, 165], 90, 56),
    plot("canteen", [552, 384], 74, 50),
    plot("library", [638, 372], 72, 48),
  ],
  fields: [
    plot("track", [640, 164], 150, 74),
    plot("basketball", [640, 292], 84, 50),
    plot("orchard", [190, 150], 180, 84),
    plot("orchard", [790, 636], 270, 58),
    plot("orchard", [160, 636], 130, 58),
  ],
  trees: ["leafy", "blossom", "blossom", "shady"],
  compass: [945, 110],
}

/** Stretched along a river, with a mirror lake at its eastern end. */
const SHENZHEN: Geography = {
  campus: "DOD_SHENZHEN",
  scale: 1.25,
  grounds: ["50,470 50,190 200,100 480,90 600,45 900,55 960,200 945,420 780,450 560,520 220,530"],
  streets: ["-30,170 180,66 470,58 590,16 1030,20"],
  roads: [
    "60,290 240,290 430,300 520,330 680,320 800,280 940,280",
    "430,300 440,160 560,130 760,130 800,280",
    "240,290 230,440 420,470 520,330",
    "440,160 430,60",
  ],
  rivers: ["1030,430 900,450 760,480 600,545 300,560 -30,500"],
  lakes: ["620,360 700,345 790,350 800,405 700,430 630,415"],
  parks: ["560,340 930,300 935,410 560,505"],
  quarters: [
    ["560,50 950,55 950,270 640,290", "tower", "dorm", "dorm"],
    ["50,100 560,90 600,500 50,520", "lab", "lab", "college"],
  ],
  sights: [
    sight("waveLibrary", [340, 240], 1.5),
    sight("pagoda", [850, 372], 0.8),
    sight("gate", [432, 112], 1.2),
  ],
  houses: [plot("gym", [120, 385], 76, 50)],
  fields: [plot("track", [500, 256], 106, 60), plot("pool", [130, 452], 62, 34)],
  trees: ["palm", "leafy", "blossom", "palm", "shady"],
  boats: "710,395",
  compass: [925, 515],
}

/**
 * The keys are short names and differ from the campus ids inside: SIGS holds "ZUR_SIGS" and
 * MEDICAL holds "DOD_MEDICAL", so a search by id has to read each entry's campus field. An entry's
 * scale sets the weight of roads and the coarseness of detail, while plots keep the size written
 * for them. The track of SIGS, 130 by 68 at scale 1.45, is drawn about 90 by 47 and then enlarged
 * to fill its plot again, if the variant does not widen it. Raising a scale thus gives bolder,
 * fewer details on the same ground.
 */
export const EXTENSIONS = { SIGS, MEDICAL, NEW_YANYUAN, CHANGPING, DAXING, SHENZHEN }
