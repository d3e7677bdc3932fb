/*
 * Draws a saved address as a row: an icon for its label, the texts, and one action at the right
 * end. The action lies beside the pressable part and not inside it, so a tap on delete or edit
 * doesn't choose the address as well. `display` is worked out once by the row and handed on to
 * `Action`, which needs it to name the address in the delete question and to screen readers.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { confirm } from "@/components/overlays/feedback";
import { Icon } from "@/components/pictures/Icon";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { DeliveryAddress } from "@/core/store/records";
import { formatDisplayAddress } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";

interface Props {
  data: DeliveryAddress;
  /**
   * Marks the chosen address; its tick takes the place of the delete or edit button.
   */
  checked?: boolean;
  /**
   * Goes before editing: with this set, the edit button doesn't show even if its handler is given.
   */
  showDeleteButton?: boolean;
  /**
   * Without it the row can't be pressed and has no button role.
   */
  onPress?(address: DeliveryAddress): void;
  /** Called once the person has confirmed it. */
  handleDeleteAddress(id: Id): void;
  /** Without it the row has no edit button. */
  handleEditAddressPress?(address: DeliveryAddress): void;
}

/**
 * The icons are small, so their buttons also answer to touches around them: 20 points to the left,
 * above and below, but 10 to the right.
 */
const touchArea = { left: 20, top: 20, bottom: 20, right: 10 };

/** A saved address, in the address book and in the location picker. */
export function AddressItem({ data, checked, onPress, ...props }: Props) {
  const { address_type: label, phone } = data;
  const translate = useTranslate();
  // A place whose address couldn't be found may have neither a label nor a note.
  const display = formatDisplayAddress(data) || (label ? "" : translate("selected_location"));
  // The label decides the sizes. With one, it leads in bold and the address follows in 14 points;
  // without one, the address takes the lead in 16. A text that is empty gets no line at all.
  return (
    <View className="flex-row items-center">
      <TouchableOpacity
        role={onPress && "button"}
        disabled={!onPress}
        className="min-w-0 flex-1 flex-row items-center py-3"
        onPress={() => onPress?.(data)}
      >
        <View className="w-[50px] items-center">
          <LabelIcon label={label} className={checked ? "text-brand" : "text-foreground"} />
        </View>
        <View className="min-w-0 flex-1">
          {label ? (
            <TextProximaSoft fontSize={16} fontWeight="bold" numberOfLines={2}>
              {label}
            </TextProximaSoft>
          ) : null}
          {display ? (
            <Paragraph
              fontSize={label ? 14 : 16}
              numberOfLines={4}
              className="text-muted-foreground"
            >
              {display}
            </Paragraph>
          ) : null}
          {phone ? (
            <View className="mt-0.5 flex-row items-center gap-1">
              <Icon set="Feather" name="smartphone" size={14} className="text-muted-foreground" />
              <TextProximaSoft fontSize={16} className="text-muted-foreground">
                {phone}
              </TextProximaSoft>
            </View>
          ) : null}
        </View>
      </TouchableOpacity>
      <View className="w-14 items-center">
        <Action data={data} checked={checked} display={display} {...props} />
      </View>
    </View>
  );
}

function LabelIcon({ label, className }: { label?: string | null; className: string }) {
  // Only a missing label has no icon; an empty one still gets the general pin.
  if (label == null) return null;
  const known = { home: "home", work: "briefcase" } as const;
  // Case doesn't matter: "HOME" is looked up as "home" and gets the house, "WORK" the briefcase,
  // while a label such as "Mother" isn't listed and falls back to the pin.
  const name = known[label.toLowerCase() as keyof typeof known];
  return name ? (
    <Icon set="Entypo" name={name} size={15} className={className} />
  ) : (
    <Icon set="Entypo" name="location-pin" size={18} className={className} />
  );
}

/**
 * Gives at most one action, and the order of the checks is the rule: tick, then delete, then edit.
 * With none of them the column stays empty but keeps its width, so the texts of neighbouring rows
 * line up.
 */
function Action({
  data,
  checked,
  display,
  showDeleteButton,
  handleDeleteAddress,
  handleEditAddressPress,
}: Omit<Props, "onPress"> & { display: string }) {
  const translate = useTranslate();

  const confirmDelete = async () => {
    // `display` is empty only when there is a label, so the question can name the address either
    // way.
    const text = display || data.address_type || "";
    const question = { title: "do_you_want_to_delete", text, action: "confirm" };
    // The handler gets the id alone, and runs only after a yes; a refusal changes nothing.
    if (await confirm({ ...question, isDestructive: true })) handleDeleteAddress(data.user_addr_id);
  };

  if (checked) return <Icon set="Feather" name="check" size={22} className="text-brand" />;
  // An icon has no text to read out, so the button's label joins the action to the address, by its
  // label if there is one and by `display` otherwise.
  if (showDeleteButton)
    return (
      <TouchableOpacity
        role="button"
        aria-label={`${translate("delete")} ${data.address_type || display}`}
        hitSlop={touchArea}
        onPress={confirmDelete}
      >
        <Icon set="Feather" name="trash-2" size={22} className="text-destructive" />
      </TouchableOpacity>
    );
  if (handleEditAddressPress)
    return (
      <TouchableOpacity
        role="button"
        aria-label={`${translate("edit")} ${data.address_type || display}`}
        hitSlop={touchArea}
        onPress={() => handleEditAddressPress(data)}
      >
        <Icon set="Feather" name="edit-3" size={20} className="text-foreground" />
      </TouchableOpacity>
    );
  return null;
}
