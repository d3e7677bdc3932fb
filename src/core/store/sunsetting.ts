import { createSlice, type PayloadAction } from "@reduxjs/toolkit";

/** Whether, and how, the server leads this user to the partner's app. */
export interface Sunsetting {
  enable?: boolean;
  /** "hard" can't be closed. */
  type?: string;
  deeplink?: string;
  image?: string;
  title?: string;
  description?: string;
}

export const sunsettingSlice = createSlice({
  name: "sunsetting",
  initialState: {} as { data?: Sunsetting },
  reducers: {
    setSunsetting: (_, { payload }: PayloadAction<Sunsetting>) => ({ data: payload }),
  },
});

export const { setSunsetting } = sunsettingSlice.actions;
