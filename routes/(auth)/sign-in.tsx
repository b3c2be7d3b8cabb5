export { SignInScreen as default } from "@/features/signin/SignInScreen"
