/*
 * Draws the sign-in choices as one card: login and register buttons above a divider, and round
 * provider buttons below it. It holds no state and starts no sign-in itself; each press goes
 * straight to the callback that the caller gave for it. Which choices can be used is the caller's
 * decision too, through canRegister and onApple.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Image } from "@/components/layout/tinted";
import { Icon } from "@/components/pictures/Icon";
import { Images } from "@/components/pictures/Images";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

interface Props {
  /**
   * Changes only the heading. The two buttons below it keep their own titles, whichever is chosen.
   */
  title: "login" | "join_us";
  /**
   * When false, the register button stays in place but is disabled. The login button and the
   * provider buttons don't depend on it.
   */
  canRegister: boolean;
  onLogin(): void;
  onRegister(): void;
  onFacebook(): void;
  onGoogle(): void;
  /** Absent where Apple's sign-in is. */
  onApple?: (() => void) | false;
}

/** Every way into an account. */
export const SignInCard = ({ title, canRegister, onLogin, onRegister, ...props }: Props) => (
  <View className="gap-4 rounded-2xl border border-border bg-card p-4">
    <TextProximaSoft
      code={title}
      role="heading"
      fontSize={18}
      fontWeight="bold"
      textAlign="center"
    />
    <View className="flex-row gap-3">
      <Button title="login" tone="brand" className="flex-1" onPress={onLogin} />
      <Button
        title="register"
        tone="outline"
        className="flex-1"
        disabled={!canRegister}
        onPress={onRegister}
      />
    </View>
    <View className="flex-row items-center gap-3">
      <View className="h-px flex-1 bg-border" />
      <TextProximaSoft code="or_login_with" fontSize="small" className="text-muted-foreground" />
      <View className="h-px flex-1 bg-border" />
    </View>
    <View className="flex-row justify-center gap-5">
      <CircleButton name="Facebook" onPress={props.onFacebook}>
        <Image source={Images.FACEBOOK_LOGO} style={{ width: 50, height: 50 }} />
      </CircleButton>
      <CircleButton name="Google" onPress={props.onGoogle}>
        <Image source={Images.GOOGLE_LOGO} style={{ width: 28, height: 28 }} />
      </CircleButton>
      {props.onApple && (
        <CircleButton name="Apple" onPress={props.onApple}>
          <Icon set="Ionicons" name="logo-apple" size={28} className="text-black" />
        </CircleButton>
      )}
    </View>
  </View>
);

/**
 * The name is what a screen reader says, as the children are only pictures. It is used as it
 * stands, without translation.
 */
interface CircleButtonProps {
  name: string;
  onPress(): void;
  children: ReactNode;
}

/**
 * The circle measures 52, so the Facebook picture of 50 nearly fills it, while the other two, at
 * 28, leave a margin. Its background is white in every theme, which keeps the black Apple icon
 * visible.
 */
const CircleButton = ({ name, onPress, children }: CircleButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-label={name}
    className="size-[52px] items-center justify-center rounded-full border border-border bg-white"
    onPress={onPress}
  >
    {children}
  </TouchableOpacity>
);
