/*
 * Lets the person edit their profile and saves it in one request. The form appears through the
 * profile query, then reads the user record and lays the person's edits over it, so that untouched
 * fields keep following the record. Every field reports its changes into those edits. Saving turns
 * the merged values into the server's form, and only an answer leads to the toast and to closing
 * the screen. Changing the phone number and deleting the account are left to other screens.
 */
import { useRef, useState } from "react";
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { BottomBar } from "@/components/layout/BottomBar";
import { FormPage } from "@/components/layout/FormPage";
import { QueryView } from "@/components/lists/QueryView";
import { showToast } from "@/components/overlays/feedback";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useDelay } from "@/core/hooks/useDelay";
import type { ScreenProps } from "@/core/navigation";
import type { UserInfo } from "@/core/store/user";
import { useUserInfo } from "@/core/user/useUserInfo";

import { useMutateUserProfile } from "../shared/useMutateUserProfile";
import { useQueryUserProfile } from "../shared/useQueryUserProfile";
import { getBirthDate, toText } from "./birthDate";
import { BirthDateField } from "./BirthDateField";
import { GenderField } from "./GenderField";
import { type MessengerNumber, readMessenger, writeMessenger } from "./messenger";
import { MessengerField } from "./MessengerField";
import { ModalInfoDeactiveAccount } from "./ModalInfoDeactiveAccount";
import { NationalityField } from "./NationalityField";

/**
 * The plain text fields, in the order in which they are shown. Each key names both the field in
 * the form's values and the one in the request, and its value is the label to translate.
 */
const names = {
  first_name: "first_name",
  last_name: "last_name",
  email: "email",
  job: "job",
} as const;
type Name = keyof typeof names;

/**
 * Turns the record into what the fields can hold, with a blank for each missing text. A gender
 * that is absent from the record becomes "Male", while null becomes undefined and selects no
 * button. A birth date of "1990-03-07" becomes the parts "1990", "3" and "7".
 */
const readUser = (user?: UserInfo) => ({
  first_name: user?.first_name ?? "",
  last_name: user?.last_name ?? "",
  email: user?.email ?? "",
  job: user?.job ?? "",
  // Where the record says that there is none, none is chosen for the person.
  gender: user?.gender === undefined ? "Male" : (user.gender ?? undefined),
  country_id: user?.country_id,
  birthDate: getBirthDate(user?.birth_date),
  whatsapp: readMessenger(user?.whatsapp),
  telegram: readMessenger(user?.telegram),
});

/**
 * Derived from the reader, so a field added there is known to the edits and to save as well.
 */
type Values = ReturnType<typeof readUser>;

/** Waits for the whole record: a save would overwrite with blanks what isn't known yet. */
export default function Profile({ navigation }: ScreenProps<"MyProfile">) {
  // Renamed and then put back as data, next to the rest of the query's state, because QueryView
  // takes them as one query.
  const { myProfile: data, ...query } = useQueryUserProfile();
  return (
    <View className="flex-1 bg-background">
      <QueryView query={{ data, ...query }}>
        {() => <ProfileForm navigation={navigation} />}
      </QueryView>
    </View>
  );
}

/** What the person tells of themselves. The server judges it. */
function ProfileForm({ navigation }: Pick<ScreenProps<"MyProfile">, "navigation">) {
  // The values come from here and not from the query's data, which only decides when the form is
  // shown.
  const user = useUserInfo();
  // Lie over the record, which may arrive or change while the person types.
  const [edits, setEdits] = useState<Partial<Values>>({});
  // Worked out anew at each render, with the edits last so that they win. If only the job was
  // edited and the record's email changes, the new email appears and the typed job stays. An edit
  // also wins when it is blank, so a cleared field isn't filled again.
  const values: Values = { ...readUser(user), ...edits };
  const scroll = useRef<ScrollView>(null);
  const close = useCloseScreen();
  const delay = useDelay();
  // Whether the sheet about deleting the account is open.
  const [isLeaving, setIsLeaving] = useState(false);
  // What remains of the mutation is its state, which SubmitStatus shows.
  const { mutateAsync, ...status } = useMutateUserProfile();
  // Merges into the latest edits and not into those of this render, so two changes in quick
  // succession both survive.
  const change = (next: Partial<Values>) => setEdits((current) => ({ ...current, ...next }));
  // A messenger's number is an object, so a plain merge would lose the parts that didn't change.
  // The first edit starts from the record's number and later ones from the edit before. Picking a
  // country therefore sends only the country and the touched mark, while phone and stored remain
  // as they were.
  const changeNumber = (name: "whatsapp" | "telegram", next: Partial<MessengerNumber>) =>
    setEdits((current) => ({
      ...current,
      [name]: { ...(current[name] ?? values[name]), ...next },
    }));

  /** The last fields would stay behind the keyboard. */
  async function showEnd() {
    // The scroll waits first, and the form may be gone by then, hence the optional call below.
    await delay(500);
    scroll.current?.scrollToEnd();
  }

  async function save() {
    // These four need converting before they are sent. The other values go out as they are, gender
    // included, so a field added to readUser ends up in the request too.
    const { birthDate, whatsapp, telegram, country_id, ...texts } = values;
    // A date with a missing part is left out as undefined: year 1990 and month 3 without a day
    // send no birth date, although the field shows its message. Nothing here stops the save for
    // that. A messenger number that wasn't touched goes back exactly as stored, and one that was
    // emptied goes as "".
    const answer = await mutateAsync({
      ...texts,
      country_id: country_id ?? undefined,
      birth_date: toText(birthDate),
      whatsapp: writeMessenger(whatsapp),
      telegram: writeMessenger(telegram),
      device_type: "android",
    });
    // Without an answer the form stays open and keeps the edits, so the person can try again.
    if (!answer) return;
    showToast({ text: answer.message || "success", type: "success" });
    close();
  }

  return (
    <>
      <FormPage ref={scroll} contentContainerClassName="gap-5 p-4">
        {(Object.keys(names) as Name[]).map((name) => (
          <FormField key={name} label={names[name]}>
            <Input
              value={values[name]}
              onChangeText={(text) => change({ [name]: text })}
              wrapperStyle={{ margin: 0 }}
              showClearButton={false}
              inputProps={
                name === "email" ? { keyboardType: "email-address", autoCapitalize: "none" } : {}
              }
            />
          </FormField>
        ))}
        <GenderField value={values.gender} onChange={(gender) => change({ gender })} />
        <NationalityField
          value={values.country_id}
          onChange={(country_id) => change({ country_id })}
        />
        <BirthDateField value={values.birthDate} onChange={(birthDate) => change({ birthDate })} />

        <TextProximaSoft role="heading" code="contact" fontSize={18} className="pt-2 font-bold" />
        <View className="min-h-11 flex-row items-center justify-between gap-3">
          <View className="gap-1">
            <TextProximaSoft code="Phone" />
            <TextProximaSoft fontSize="big" className="font-bold">
              {user?.phone_display}
            </TextProximaSoft>
          </View>
          <TextProximaSoft
            role="link"
            code="change"
            className="py-3 text-info"
            onPress={() =>
              navigation.navigate(
                "ChangePhoneNumberScreen",
                // What was typed here waits for the person.
                Object.keys(edits).length ? { returnTo: "MyProfile" } : undefined,
              )
            }
          />
        </View>
        <MessengerField
          name="WhatsApp"
          icon="logo-whatsapp"
          value={values.whatsapp}
          onChange={(next) => changeNumber("whatsapp", next)}
          onFocus={() => void showEnd()}
        />
        <MessengerField
          name="Telegram"
          icon="paper-plane-outline"
          value={values.telegram}
          onChange={(next) => changeNumber("telegram", next)}
          onFocus={() => void showEnd()}
        />
        <TextProximaSoft
          role="link"
          code="delete_account"
          className="self-end py-3 text-destructive"
          onPress={() => setIsLeaving(true)}
        />
      </FormPage>
      <BottomBar>
        <Button
          title="update"
          tone="brand"
          labelClassName="uppercase"
          onPress={() => void save()}
        />
      </BottomBar>
      <SubmitStatus {...status} duration={7000} />
      <ModalInfoDeactiveAccount
        visible={isLeaving}
        onRequestClose={() => setIsLeaving(false)}
        onConfirm={() => {
          // Hidden before leaving, because this state would otherwise still hold the sheet open on
          // the way back to this screen.
          setIsLeaving(false);
          navigation.navigate("DeactiveAccountScreen");
        }}
      />
    </>
  );
}
