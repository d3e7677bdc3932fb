/*
 * A small uppercase cancel button that also takes touches slightly beyond its edge.
 */
import { Button } from "@/components/buttons/Button";

export const CancelPill = ({ onPress }: { onPress(): void }) => (
  <Button
    title="cancel"
    tone="danger"
    size={36}
    hitSlop={6}
    labelStyle={{ textTransform: "uppercase", fontSize: 12 }}
    onPress={onPress}
  />
);
