/*
 * Sets or changes the phone number and password that an account signs in with. The three typed
 * values live in one state object, which the button or the last field's submit hands to useWrite;
 * credentialsFault checks it and saveCredentials sends it. A save reports the bound number to the
 * parent through onBound and shows the success line, while a failure appears in the notice above
 * the button. Any edit withdraws both messages, as they speak of values that are no longer in the
 * fields.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { mobileDigits } from "@/core/typedNumber"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useWrite } from "@/ui/useWrite"
import { type Credentials, credentialsFault } from "../methods/fieldChecks"
import { SAVE_FAILED, saveCredentials } from "./credentials"

const SAVED_GREEN = "#1a7f37"
/**
 * Shared by both password fields, so that they can't drift apart. The const assertion keeps values
 * such as "none" as literal types instead of plain strings.
 */
const NEW_PASSWORD = {
  size: "large",
  autoComplete: "new-password",
  autoCapitalize: "none",
  secureTextEntry: true,
} as const

/**
 * An empty boundPhone means that no number is bound: the line about the current number is left out
 * and the button says 保存 instead of 更新.
 */
type CredentialsFormProps = { boundPhone: string; onBound: (phone: string) => void }

export function CredentialsForm({ boundPhone, onBound }: CredentialsFormProps) {
  const [typed, setTyped] = useState<Credentials>({ phone: "", password: "", confirmation: "" })
  const [isSaved, setIsSaved] = useState(false)

  const save = useWrite<Credentials, string>({
    check: credentialsFault,
    // The confirmation serves the check alone and never leaves the form.
    send: ({ phone, password }) => saveCredentials({ phone, password }),
    failed: SAVE_FAILED,
    showsFailure: "inline",
    // The phone is the one the service answered with, not the one typed; sent holds the values as
    // they were when the request began.
    onDoneHere(phone, sent) {
      onBound(phone)
      setIsSaved(true)
      // The fields can be edited while the request runs. If "abc123" was sent and the field now
      // holds "abc1234", both password fields keep their text; otherwise both are emptied. The
      // phone number stays either way.
      setTyped((now) => (now.password === sent.password ? { ...now, password: "", confirmation: "" } : now))
    },
  })

  function edit(change: Partial<Credentials>) {
    setTyped((now) => ({ ...now, ...change }))
    setIsSaved(false)
    save.clearFailure()
  }

  function submit() {
    // Takes away the line of an earlier save, which would otherwise stand beside the failure of
    // this one.
    setIsSaved(false)
    save.run(typed)
  }

  return (
    <View role="form" style={styles.form}>
      {!!boundPhone && (
        <Text variant="small" style={styles.bound}>
          当前已绑定 <Text bold>{boundPhone}</Text> · 在下方可改手机号或重设密码
        </Text>
      )}
      <Field
        size="large"
        label="● 手机号"
        placeholder="13800000000"
        value={typed.phone}
        takes={mobileDigits}
        onChangeText={(phone) => edit({ phone })}
        keyboardType="phone-pad"
        autoComplete="tel"
      />
      <Field
        {...NEW_PASSWORD}
        label="● 设置密码"
        placeholder="至少 6 位"
        value={typed.password}
        onChangeText={(password) => edit({ password })}
      />
      <Field
        {...NEW_PASSWORD}
        label="● 再输一次"
        placeholder="确认密码"
        value={typed.confirmation}
        onChangeText={(confirmation) => edit({ confirmation })}
        onSubmit={submit}
      />
      <Notice tone="danger" text={save.failure} />
      {isSaved && (
        <Text role="status" aria-live="polite" variant="body" bold style={styles.saved}>
          ✓ 已保存 · 下次可用手机号 + 密码登录
        </Text>
      )}
      <Button
        size="large"
        label={boundPhone ? "更新" : "保存"}
        onPress={submit}
        disabled={!typed.phone || !typed.password || !typed.confirmation}
        busy={save.isRunning}
      />
      <Text variant="small" tone="dim">
        提示：手机号仅用于登录，不会展示给其他人，也不对外公开。
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: 16 },
  bound: {
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 8,
    backgroundColor: MARITIME.surface,
  },
  saved: { color: SAVED_GREEN },
})
