/*
 * Picks the header's text: the localised name if the page has a title, otherwise its page_name,
 * and no text while there is no page.
 */
import { HeaderText } from "@/components/text/HeaderText";
import type { Page } from "@/core/api/ProfileApi";
import { useLocale } from "@/core/i18n/useLocale";
import { AppUtils } from "@/core/utils/AppUtils";

/** A page's name in the app's language. */
export function PageTitle({ page }: { page?: Page }) {
  const { locale } = useLocale();
  const name = page?.title
    ? AppUtils.getLocaleField(page, "name", locale, page.title_en ?? page.title)
    : page?.page_name;
  return <HeaderText>{name}</HeaderText>;
}
