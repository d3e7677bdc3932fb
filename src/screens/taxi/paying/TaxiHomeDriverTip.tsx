import { TextButton } from "../booking/TextButton";

interface Props {
  isContainTip: boolean;
  openDriverTip(): void;
  selectedTip: number;
}

/** The way to the tips, where the ride can have one. */
export const TaxiHomeDriverTip = ({ isContainTip, openDriverTip, selectedTip }: Props) =>
  isContainTip ? (
    <TextButton
      isFirm
      label="tip"
      icon={selectedTip ? undefined : "heart-outline"}
      description={selectedTip ? `$${selectedTip}` : undefined}
      onPress={openDriverTip}
    />
  ) : null;
