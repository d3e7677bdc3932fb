/*
 * Collects a verdict on stores and driver in a sheet and sends it. A rateable seeds a draft, the
 * form edits the draft part by part, and submitting sends it, waits, asks whether rating is still
 * allowed and hands the updated record to the opener. Draft and running requests are held by the
 * outer component and not by the form, so they don't depend on the form being shown.
 */
import { useEffect, useRef, useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { showFailure } from "@/components/overlays/feedback";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetTitle } from "@/components/text/SheetTitle";
import { createDeed } from "@/core/api/createDeed";
import { useTranslate } from "@/core/i18n/useTranslate";
import { delay } from "@/core/utils/CoreUtils";
import { within } from "@/core/utils/within";

import { findRating, patience, settling } from "./findRating";
import type { Rateable, Verdict } from "./rateables";
import { DriverRatingBlock, isPoor, RatingBlock } from "./RatingBlock";

/** What the person is about to say. */
interface Draft extends Verdict {
  /**
   * The id of the rateable it was begun for, by which a draft of something else is recognised.
   */
  id: string;
}

/**
 * Starts with the ratings given earlier, which is also what a read-only sheet shows. The stores
 * keep their order, as the form pairs them by index.
 */
const begin = ({ id, stores, driver }: Rateable<unknown>): Draft => ({
  id,
  stores: stores.map(({ given }) => given),
  driver,
  isBlackListed: false,
});

interface Props<Rated> {
  /** The sheet is open while there is one. */
  rateable?: Rateable<Rated>;
  onRated?(rated: Rated & { allow_rating?: boolean }): void;
  onRequestClose(): void;
}

/**
 * The sheet in which stores and drivers get their stars. What is written there is still there after
 * a screen that has covered it, and a rating that was sent goes on while the sheet is closed.
 */
export function RatingSheet<Rated>({ rateable, onRated, onRequestClose }: Props<Rated>) {
  const translate = useTranslate();
  const id = rateable?.id;
  const [draft, setDraft] = useState<Draft>();
  // Set while rendering, so React starts over before the form could show a draft of another order.
  // Only ids are compared: a new object for the same order keeps what was typed. Without a
  // rateable both ids are undefined and the draft is gone.
  if (draft?.id !== id) setDraft(rateable && begin(rateable));
  /** Closed and opened again, the sheet still waits for what was sent. */
  const [sending, setSending] = useState<string[]>([]);
  // React calls `createDeed` for the first render only, so all submits of this sheet go through
  // the same function.
  const [doOnce] = useState(createDeed);
  // Read after the waiting in `submit`, where the `id` of that render may be out of date.
  const shown = useRef(id);
  useEffect(() => {
    shown.current = id;
  }, [id]);

  // A change from the form of one id is dropped if the draft has since passed to another.
  const change = (part: Partial<Draft>) =>
    setDraft((current) => (current && current.id === id ? { ...current, ...part } : current));

  // Works on the rateable and draft it was called with, so it finishes for the right one even if
  // the sheet has moved on.
  async function submit(rated: Rateable<Rated>, { isBlackListed, ...draft }: Draft) {
    // A ban goes along only with 1 or 2 stars: ticked at 2 and then raised to 4, it is sent as
    // false.
    const verdict = { ...draft, isBlackListed: isBlackListed && isPoor(draft.driver) };
    const end = () => setSending((ids) => ids.filter((one) => one !== rated.id));
    setSending((ids) => [...ids, rated.id]);
    try {
      // Both ways give true for a rating that stands. The second gives undefined when it can't
      // tell.
      await doOnce(
        () => rated.send(verdict).then(() => true),
        () => findRating(rated.askPermission),
      );
    } catch (error) {
      showFailure(error);
      // The sheet stays open with its draft, so the person can try again.
      return end();
    }
    await delay(settling);
    // By now the rating is sent, so a failure of this question must not be reported as a failed
    // rating.
    const answer = await within(patience, rated.askPermission()).catch(() => undefined);
    // A false from the server counts as an answer; only null or undefined falls back to the
    // earlier state.
    const allow_rating = answer ?? rated.isEditable;
    onRated?.({ ...rated.withVerdict(verdict), allow_rating });
    end();
    // Another sheet may be open by now.
    if (shown.current === rated.id) onRequestClose();
  }

  return (
    <Sheet
      open={!!rateable}
      snapPoints={["100%"]}
      label={translate("rating")}
      title={<SheetTitle title="rating" />}
      onClose={onRequestClose}
    >
      {rateable && draft && (
        <RatingForm
          rateable={rateable}
          draft={draft}
          isBusy={sending.includes(rateable.id)}
          onChange={change}
          onSubmit={() => void submit(rateable, draft)}
        />
      )}
    </Sheet>
  );
}

interface FormProps {
  rateable: Rateable<unknown>;
  draft: Draft;
  isBusy: boolean;
  onChange(part: Partial<Draft>): void;
  onSubmit(): void;
}

function RatingForm({ rateable, draft, isBusy, onChange, onSubmit }: FormProps) {
  const { isEditable, hasDriver } = rateable;
  const { stores, driver, isBlackListed } = draft;
  // Where there are several stores, a comment alone counts as a rating.
  const isStoreDone = ({ rating, comment }: (typeof stores)[number]) =>
    rating > 0 || (stores.length > 1 && comment !== "");
  // With two stores, 4 stars for one and only a comment for the other are enough; with one store
  // that comment is not. A driver needs stars in either case. A trip has no stores, for which
  // `every` is true, so its driver alone decides.
  const isComplete = stores.every(isStoreDone) && (!hasDriver || driver.rating > 0);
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
            onChange({ stores: stores.map((one, place) => (place === index ? opinion : one)) })
          }
        />
      ))}
      {hasDriver && (
        <DriverRatingBlock
          hint={rateable.driverHint}
          isReadOnly={!isEditable}
          opinion={driver}
          onChange={(opinion) => onChange({ driver: opinion })}
          isBlackListed={isBlackListed}
          onBlackList={(isBanned) => onChange({ isBlackListed: isBanned })}
        />
      )}
      {isEditable && (
        <Button
          title="submit"
          tone="brand"
          labelStyle={{ textTransform: "uppercase" }}
          disabled={!isComplete}
          loading={isBusy}
          onPress={onSubmit}
        />
      )}
    </View>
  );
}
