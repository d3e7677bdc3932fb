/*
 * Lets the passenger of a completed ride rate the driver, from a row of faces on the page and a
 * sheet with the same faces and a comment field. The row shows the rating the ride already has,
 * while the sheet works on a draft held in local state. A press on the row fills the draft and
 * opens the sheet; closing it puts the stored values back. Sending goes through useSubmit, and the
 * mutation of useTaxiRating writes the new rating into the cached ride, which brings it back here
 * through the trip prop.
 */
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TextArea } from "@/components/fields/TextArea";
import { showFailure, showToast } from "@/components/overlays/feedback";
import { Sheet } from "@/components/overlays/Sheet";
import { DriverImage } from "@/components/pictures/DriverImage";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TaxiStatus } from "@/core/AppConstants";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";

import { useTaxiRating } from "../parts/tripChanges";
import { TaxiApi } from "../shared/TaxiApi";
import type { TaxiTrip } from "../shared/TaxiTrip";
import { TaxiStarRated } from "./TaxiStarRated";

interface Props {
  trip: TaxiTrip;
  /** The ride has just ended: the sheet opens by itself. */
  showRating: boolean;
}

/** Invites the passenger of a finished ride to say how the driver was. */
export function TaxiRatingDriverModal({ trip, showRating }: Props) {
  const translate = useTranslate();
  const { driver, request_id: requestId, trip_status, can_rating } = trip;
  // A missing or unreadable rating becomes 0, which stands for "not rated" throughout: "4" gives
  // 4, undefined gives NaN and so 0.
  const given = Number(trip.rating) || 0;
  const givenComment = trip.rating_comment ?? "";
  const [isOpen, setIsOpen] = useState(false);
  // Remembers that the sheet has opened by itself once, so closing it without a rating doesn't
  // make it spring open again.
  const [wasInvited, setWasInvited] = useState(false);
  // The draft takes the stored rating at mount only. A later change of the trip reaches the row at
  // once, but the draft not before the sheet is closed.
  const [rating, setRating] = useState(given);
  const [comment, setComment] = useState(givenComment);
  const { mutateAsync: rate } = useTaxiRating(trip.trip_id);
  const { submit, isBusy } = useSubmit();
  const isFinished = trip_status === TaxiStatus.TAXI_COMPLETED;

  const invites = isFinished && !given && !!can_rating && showRating;
  // State is set during render, which React allows for a component's own state as long as a
  // condition ends it: wasInvited turns true and the next pass skips this block.
  if (invites && !wasInvited) {
    setWasInvited(true);
    setIsOpen(true);
  }

  // Stands below the hooks, since their number and order must be the same in each render, also
  // when the ride becomes completed while shown.
  if (!isFinished) return null;

  // For a dismissal by the person: it drops the draft. The failure path below closes the sheet
  // directly instead, to keep it.
  const close = () => {
    setRating(given);
    setComment(givenComment);
    setIsOpen(false);
  };
  async function send() {
    if (!requestId || !rating) return;
    // Only the lowest face sets the flag: a rating of 1 gives true, 2 gives false.
    const data = { rating, is_black_list: rating < 2, comment };
    const answer = await submit<{ data?: { message?: string } }>(() => rate({ requestId, data }), {
      // Asks the server for the ride and takes the rating as stored if it equals the one sent. The
      // empty object counts as an answer without a message, so the toast falls back to
      // "feedback_thanks"; undefined means it wasn't found.
      async find() {
        const known = await TaxiApi.getTaxiHistoryDetail(trip.trip_id ?? "");
        return Number(known.rating) === rating ? {} : undefined;
      },
      onFailure(failure) {
        showFailure(failure);
        // What was typed stays for the next try.
        setIsOpen(false);
      },
    });
    // Without an answer there is no thanks, and the draft is left as it was.
    if (!answer) return;
    showToast({ text: answer.data?.message || "feedback_thanks", type: "success" });
    setIsOpen(false);
  }

  return (
    <View className="gap-2 py-3">
      <TextProximaSoft
        code="share_your_taxi_exp_by_rating_this_ride"
        className="px-4 text-center text-muted-foreground"
      />
      <TaxiStarRated
        value={given}
        onPress={(value) => {
          // The draft is set along with the opening, so the sheet shows the pressed face as
          // chosen.
          setRating(value);
          setIsOpen(true);
        }}
      />
      <Sheet open={isOpen} label={translate("rating")} onClose={close}>
        <SheetTitle title="rating" />
        <View className="gap-3 px-4">
          <View className="items-center">
            {!!driver?.image && <DriverImage uri={driver.image} />}
            {!!driver?.fullname && (
              <TextProximaSoft fontSize={18} className="text-center">
                {driver.fullname}
              </TextProximaSoft>
            )}
          </View>
          <TaxiStarRated value={rating} onPress={setRating} />
          <TextArea
            lines={2}
            value={comment}
            placeholder="share_comment_about_driver"
            onChangeText={setComment}
          />
          <Button
            title="submit"
            tone="brand"
            disabled={!rating}
            loading={isBusy}
            onPress={() => void send()}
          />
        </View>
      </Sheet>
    </View>
  );
}
