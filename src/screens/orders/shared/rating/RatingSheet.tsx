import { useEffect, useRef, useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { showFailure } from "@/components/overlays/feedback";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetTitle } from "@/components/text/SheetTitle";
import { useTranslate } from "@/core/i18n/useTranslate";
import { delay } from "@/core/utils/CoreUtils";

import type { Flag } from "../OrderDetail";
import type { Rateable } from "./rateables";
import { DriverRatingBlock, isPoor, RatingBlock } from "./RatingBlock";

interface Props<Rated> {
  /** Tells one from the next. */
  id: string;
  rateable: Rateable<Rated>;
  /** Otherwise the sheet shows what was said before. */
  isEditable: boolean;
  hideDriverRating?: boolean;
  onRated?(rated: Rated & { allow_rating?: Flag }): void;
  onRequestClose(): void;
}

/** The server needs a moment until it knows that something is rated. */
const settling = 2500;

/** The sheet in which stores and drivers get their stars. It goes on while it is closed. */
export function RatingSheet<Rated>({ open, ...props }: Partial<Props<Rated>> & { open: boolean }) {
  const translate = useTranslate();
  const { id, rateable, isEditable = false, onRequestClose = () => {} } = props;
  const shown = useRef(id);
  useEffect(() => {
    shown.current = id;
  }, [id]);
  return (
    <Sheet
      open={open}
      snapPoints={["100%"]}
      label={translate("rating")}
      title={<SheetTitle title="rating" onClose={onRequestClose} />}
      onClose={onRequestClose}
    >
      {id !== undefined && rateable && (
        <RatingForm
          key={id}
          {...props}
          id={id}
          rateable={rateable}
          isEditable={isEditable}
          onDone={() => {
            // Another sheet may be open by now.
            if (shown.current === id) onRequestClose();
          }}
        />
      )}
    </Sheet>
  );
}

function RatingForm<Rated>({
  rateable,
  isEditable,
  hideDriverRating = false,
  onRated,
  onDone,
}: Omit<Props<Rated>, "onRequestClose"> & { onDone(): void }) {
  const [stores, setStores] = useState(() => rateable.stores.map(({ given }) => given));
  const [driver, setDriver] = useState(rateable.driver);
  const [isBlackListed, setIsBlackListed] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  // Of several stores, one that only has a comment is rated, too.
  const isStoreDone = ({ rating, comment }: (typeof stores)[number]) =>
    rating > 0 || (stores.length > 1 && comment !== "");
  const isComplete = stores.every(isStoreDone) && (hideDriverRating || driver.rating > 0);

  async function handleSubmit() {
    const verdict = { stores, driver, isBlackListed: isBlackListed && isPoor(driver) };
    setIsBusy(true);
    try {
      await rateable.send(verdict);
    } catch (error) {
      showFailure(error);
      return setIsBusy(false);
    }
    await delay(settling);
    const allow_rating = (await rateable.askPermission().catch(() => undefined)) ?? isEditable;
    onRated?.({ ...rateable.withVerdict(verdict), allow_rating });
    setIsBusy(false);
    onDone();
  }

  return (
    <View className="gap-4 px-4">
      {rateable.stores.map(({ name, image }, index) => (
        <RatingBlock
          key={index}
          name={name}
          image={image}
          placeholder="comment_to_store_and_items"
          isReadOnly={!isEditable}
          opinion={stores[index]!}
          onChange={(opinion) =>
            setStores(stores.map((one, place) => (place === index ? opinion : one)))
          }
        />
      ))}
      {!hideDriverRating && (
        <DriverRatingBlock
          isReadOnly={!isEditable}
          opinion={driver}
          onChange={setDriver}
          isBlackListed={isBlackListed}
          onBlackList={setIsBlackListed}
        />
      )}
      {isEditable && (
        <Button
          title="submit"
          tone="brand"
          labelStyle={{ textTransform: "uppercase" }}
          disabled={!isComplete}
          loading={isBusy}
          onPress={() => void handleSubmit()}
        />
      )}
    </View>
  );
}
