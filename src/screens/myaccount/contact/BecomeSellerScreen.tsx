/*
 * Shows the enquiry page for sale, with the seller app and its own hint.
 */
import { SiblingApps } from "@/core/AppConfig";

import { EnquiryScreen } from "./EnquiryScreen";

export default function BecomeSellerScreen() {
  return (
    <EnquiryScreen
      team="sale"
      placeholder="pls_tell_us_more_as_a_seller"
      app={SiblingApps.seller}
    />
  );
}
