import { StyleSheet } from "react-native"
import { Redirect } from "@/ui/Redirect"
import { Spinner } from "@/ui/Spinner"

/** The card editor's bio, under an address of its own. */
export function BioEditScreen() {
  return (
    <>
      <Spinner style={styles.page} />
      <Redirect href={{ pathname: "/card-edit", params: { section: "bio" } }} />
    </>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
