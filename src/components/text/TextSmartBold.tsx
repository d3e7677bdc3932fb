import { LinkifyIt, type Match } from "linkify-it";
import { type StyleProp, Text, type TextStyle } from "react-native";

import { cn } from "@/core/cn";
import { openLink } from "@/platform/openLink";

import { BaseTheme } from "../theme/BaseTheme";
import { Paragraph } from "./Paragraph";
import type { TextProximaSoftProps } from "./TextProximaSoft";

type Props = Pick<
  TextProximaSoftProps,
  "fontSize" | "color" | "numberOfLines" | "className" | "style"
> & {
  /** What stands between a pair of `**` is bold. */
  text?: string | null;
  textBoldClassName?: string;
  linkStyle?: StyleProp<TextStyle>;
  /** Without it a link opens outside the app. */
  onLinkPress?(url: string): unknown;
};

const links = new LinkifyIt({ fuzzyLink: true });

/** "Delivery is free.No minimum" lacks a blank: nobody writes the end of an address that way. */
const isSentenceEnd = ({ schema, text }: Match) => !schema && /\.[A-Z][a-z]+$/.test(text);

interface Part {
  text: string;
  url?: string;
}

function splitLinks(text: string): Part[] {
  const parts: Part[] = [];
  let end = 0;
  for (const link of links.match(text) ?? []) {
    if (isSentenceEnd(link)) continue;
    parts.push({ text: text.slice(end, link.index) }, { text: link.text, url: link.url });
    end = link.lastIndex;
  }
  return [...parts, { text: text.slice(end) }];
}

/** A long text from the server, with bold runs and links that work. */
export function TextSmartBold({
  text,
  textBoldClassName,
  linkStyle,
  onLinkPress = openLink,
  ...props
}: Props) {
  const toPart = ({ text: part, url }: Part, index: number) =>
    url ? (
      <Text
        key={index}
        role="link"
        style={[{ color: BaseTheme.colors.blue, textDecorationLine: "underline" }, linkStyle]}
        onPress={() => onLinkPress(url)}
      >
        {part}
      </Text>
    ) : (
      part
    );
  const runs = text ? text.split("**") : [];
  return (
    <Paragraph {...props}>
      {runs.map((run, index) => (
        <Text key={index} className={index % 2 ? cn("font-bold", textBoldClassName) : undefined}>
          {splitLinks(run).map(toPart)}
        </Text>
      ))}
    </Paragraph>
  );
}
