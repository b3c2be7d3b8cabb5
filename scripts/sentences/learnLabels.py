"""Learns the labels of a message's words: `python3 learnLabels.py EXAMPLES LEARNT`, called by learnLabels.ts.

A table of what words are known by, an LSTM each way, and a row of labels that fit one another (CRF).
LEFT_OUT=10 keeps every tenth example back and tells how many of them are read right.
"""

import itertools
import json
import os
import random
import sys

import torch
from torch import nn
from torch.nn import functional

ROWS, LABELS, TURNS = 2**13, 11, 3
WIDTH, MEMORY = int(os.environ.get("WIDTH", 44)), int(os.environ.get("MEMORY", 96))
ROUNDS, AT_ONCE, SPEED = int(os.environ.get("ROUNDS", 9)), 64, 4e-3
# So many words are known by their kind alone while learning, so that none is relied on.
UNKNOWN = 0.15
# As in labeller.ts.
MIDDLE, MOST = 63, 28


class Labeller(nn.Module):
    def __init__(self):
        super().__init__()
        self.rows = nn.EmbeddingBag(ROWS, WIDTH, mode="sum")
        nn.init.normal_(self.rows.weight, 0, 0.6 / WIDTH**0.5)
        self.reader = nn.LSTM(WIDTH, MEMORY, bidirectional=True, batch_first=True)
        self.labels = nn.Linear(2 * MEMORY, LABELS)
        self.turns = nn.Linear(2 * MEMORY, TURNS)
        self.follow = nn.Parameter(torch.zeros(LABELS + 1, LABELS))
        self.some = nn.Dropout(0.4)

    def forward(self, rows, starts, count):
        words = self.some(self.rows(rows, starts).view(count, -1, WIDTH))
        in_mind = self.some(self.reader(words)[0])
        return self.labels(in_mind), self.turns(in_mind.max(1)[0])

    def surprise(self, scores, labels):
        """How unlikely the right rows of labels are."""
        sums = scores[:, 0] + self.follow[LABELS]
        right = scores.gather(2, labels[..., None]).sum((1, 2)) + self.follow[LABELS][labels[:, 0]]
        for at in range(1, scores.shape[1]):
            sums = torch.logsumexp(sums[:, :, None] + self.follow[None, :LABELS], 1) + scores[:, at]
        right = right + self.follow[labels[:, :-1], labels[:, 1:]].sum(1)
        return torch.logsumexp(sums, 1) - right

    def best(self, scores):
        sums, ways = scores[0] + self.follow[LABELS], []
        for own in scores[1:]:
            values, way = (sums[:, None] + self.follow[:LABELS]).max(0)
            sums = values + own
            ways.append(way)
        row = [int(sums.argmax())]
        for way in reversed(ways):
            row.append(int(way[row[-1]]))
        return row[::-1]


def groups_of(examples):
    """Those of one length together, in any order."""
    by_length = {}
    for one in examples:
        by_length.setdefault(len(one["rows"]), []).append(one)
    groups = []
    for alike in by_length.values():
        random.shuffle(alike)
        groups += [alike[at : at + AT_ONCE] for at in range(0, len(alike), AT_ONCE)]
    random.shuffle(groups)
    return groups


def together(group, unknown=0.0):
    words = [word[:1] if random.random() < unknown else word for one in group for word in one["rows"]]
    starts = [0, *itertools.accumulate(len(word) for word in words)][:-1]
    return torch.tensor([row for word in words for row in word]), torch.tensor(starts), len(group)


def learn(examples, kept_back):
    model = Labeller()
    optimizer = torch.optim.AdamW(model.parameters(), lr=SPEED, weight_decay=1e-2)
    steps = ROUNDS * len(groups_of(examples))
    speeds = torch.optim.lr_scheduler.OneCycleLR(optimizer, SPEED, total_steps=steps, pct_start=0.1)
    for round_ in range(ROUNDS):
        model.train()
        for group in groups_of(examples):
            scores, turns = model(*together(group, UNKNOWN))
            loss = model.surprise(scores, torch.tensor([one["labels"] for one in group])).mean()
            turn = torch.tensor([one["turn"] for one in group])
            loss = loss + functional.cross_entropy(turns, turn) / 2
            optimizer.zero_grad()
            loss.backward()
            nn.utils.clip_grad_norm_(model.parameters(), 1)
            optimizer.step()
            speeds.step()
        print(f"Round {round_ + 1} of {ROUNDS}: {count_right(model, kept_back)}", flush=True)
    return model


@torch.no_grad()
def count_right(model, examples):
    if not examples:
        return "learnt"
    model.eval()
    right = 0
    for group in groups_of(examples):
        scores, _ = model(*together(group))
        right += sum(model.best(own) == one["labels"] for own, one in zip(scores, group))
    return f"{right} of {len(examples)} messages right"


def kept(table, most=MOST):
    table = table.detach()
    step = float(table.std() * 3.5 / most)
    whole = (table / step).round().clamp(-most, most).int().flatten().tolist()
    return {"step": round(step, 6), "text": "".join(chr(MIDDLE + one) for one in whole)}


def reader_of(model, end):
    part = {name: getattr(model.reader, f"{name}_l0{end}") for name in ("weight_ih", "weight_hh", "bias_ih", "bias_hh")}
    shift = kept(part["bias_ih"] + part["bias_hh"])
    return {"words": kept(part["weight_ih"]), "own": kept(part["weight_hh"]), "shift": shift}


def with_shift(layer):
    return kept(torch.cat([layer.weight, layer.bias[:, None]], 1))


def main(examples_file, learnt_file):
    torch.manual_seed(1)
    random.seed(1)
    with open(examples_file) as file:
        examples = json.load(file)
    every = int(os.environ.get("LEFT_OUT", 0))
    kept_back = examples[::every] if every else []
    model = learn([one for at, one in enumerate(examples) if not every or at % every], kept_back)
    learnt = {
        "rows": kept(model.rows.weight, MOST // 3),
        "onwards": reader_of(model, ""),
        "backwards": reader_of(model, "_reverse"),
        "labels": with_shift(model.labels),
        "turns": with_shift(model.turns),
        "follow": kept(model.follow),
    }
    with open(learnt_file, "w") as file:
        json.dump(learnt, file)


main(*sys.argv[1:])
