/*
 * Checks when `hasRoomFor` lets a store into a cart that already holds stores 1 and 2, and that
 * only the refusal raises an alert.
 */
import { Alert } from "react-native";

import { hasRoomFor } from "./cartQuestions";

test("a Cloud's cart takes items of its own stores, and new stores as long as there is room", async () => {
  const alert = jest
    .spyOn(Alert, "alert")
    .mockImplementation((_, __, buttons) => buttons?.[0]?.onPress?.());
  const fits = (store_id: number | string, max_stores: number | null, sameCloud = true) =>
    hasRoomFor({ store_id }, { id: 9, max_stores }, { sameCloud, storeIds: [1, 2] });
  // In turn: a store already held, room for a third, no limit, and another Cloud.
  expect(await Promise.all([fits("2", 2), fits(3, 3), fits(3, null), fits(3, 2, false)])).toEqual([
    true,
    true,
    true,
    true,
  ]);
  expect(alert).not.toHaveBeenCalled();
  expect(await fits(3, 2)).toBe(false);
  expect(alert.mock.lastCall?.[0]).toBe("Oops...");
});
