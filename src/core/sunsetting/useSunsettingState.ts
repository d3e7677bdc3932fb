/*
 * Lets a component read the stored sunsetting record, undefined until one is set, and replace it
 * whole through the shared dispatch.
 */
import { createSelector } from "@reduxjs/toolkit";

import { type AppState, dispatch, useTypedSelector } from "../store/index";
import { setSunsetting, type Sunsetting } from "../store/sunsetting";

export const useAppSettingStateSelector = createSelector(
  (state: AppState) => state.sunsetting,
  ({ data }) => data,
);

export const useSunsettingState = () => ({
  state: useTypedSelector(useAppSettingStateSelector),
  setState: (data: Sunsetting) => void dispatch(setSunsetting(data)),
});
