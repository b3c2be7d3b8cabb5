/*
 * Reads the phone number now bound to the account, then shows the form for setting a number and a
 * password. The form waits for that read to settle, whether it succeeds or fails, and reports a
 * newly bound number back into the same state.
 */
import { useEffect, useState } from "react"
import { StyleSheet, View } from "react-native"
import { BackHeader } from "@/ui/headers/BackHeader"
import { goBack } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { CredentialsForm } from "./password/CredentialsForm"
import { readBoundPhone } from "./password/credentials"

/** Binds a phone number and a password, by which a member gets in once the school mailbox is gone. */
export function AccountPasswordScreen() {
  // Undefined means that the read is still under way and keeps the spinner up. A failed read
  // therefore has to store a string, or the form would never appear.
  const [boundPhone, setBoundPhone] = useState<string>()

  // The empty dependency list makes this a read on mounting, not one after each save.
  useEffect(() => {
    // The form works without knowing the present number.
    readBoundPhone().then(setBoundPhone, () => setBoundPhone(""))
  }, [])

  return (
    <Page
      width={480}
      header={
        <BackHeader chevron={false} label="← 返回" caption="ACCOUNT" onBack={() => goBack("/settings")} />
      }
    >
      <PageScroll gap={22}>
        <View style={styles.head}>
          <Text role="heading" variant="display">
            手机号与密码
          </Text>
          <Text variant="body" tone="dim">
            设置一套不依赖校园邮箱的登录方式。设置后，登录页「手机登录」用这个手机号 + 密码即可进入 ——
            邮箱换了 / 毕业了也不怕。
          </Text>
        </View>
        {boundPhone === undefined ? (
          <Spinner />
        ) : (
          <CredentialsForm boundPhone={boundPhone} onBound={setBoundPhone} />
        )}
      </PageScroll>
    </Page>
  )
}

const styles = StyleSheet.create({ head: { gap: 8 } })
