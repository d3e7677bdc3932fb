/*
 * Stands in for the camera scanner in a browser: a text field and a button hand the typed text to
 * onScan in the shape of a scanned QR code. Both go through the same function, and the field's
 * state is the one source of the text.
 */
import { useState } from "react";
import { Pressable, Text, TextInput, View } from "react-native";

import type { CodeScannerProps } from "./CodeScanner";

/**
 * Typed text has no place in a picture, so its bounds are empty.
 */
const nowhere = { origin: { x: 0, y: 0 }, size: { width: 0, height: 0 } };

/** Computers have no camera to hold before a code, so its text is typed or pasted here. */
export function CodeScanner({ onScan }: CodeScannerProps) {
  const [data, setData] = useState("");
  // An empty field reports nothing. The text stays after a scan, so pressing again reports it
  // again.
  const scan = () => data && onScan({ data, type: "qr", bounds: nowhere, cornerPoints: [] });
  return (
    <View className="flex-1 bg-neutral-800">
      <View
        className="absolute gap-2 self-center"
        style={{ top: "40%", transform: [{ translateY: "-50%" }] }}
      >
        <TextInput
          className="h-12 w-56 rounded-full bg-white px-4 text-black web:outline-none"
          aria-label="Code"
          placeholder="Type or paste a code"
          placeholderTextColorClassName="accent-neutral-500"
          autoFocus
          value={data}
          onChangeText={setData}
          onSubmitEditing={scan}
        />
        <Pressable
          role="button"
          className="h-12 items-center justify-center rounded-full bg-brand active:opacity-70"
          onPress={scan}
        >
          <Text className="font-bold text-white">Scan</Text>
        </Pressable>
      </View>
    </View>
  );
}
