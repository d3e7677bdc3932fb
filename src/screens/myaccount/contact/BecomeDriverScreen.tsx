/*
 * Shows the enquiry page for hr, with the driver app.
 */
import { SiblingApps } from "@/core/AppConfig";

import { EnquiryScreen } from "./EnquiryScreen";

export default function BecomeDriverScreen() {
  return <EnquiryScreen team="hr" placeholder="pls_tell_us_more" app={SiblingApps.driver} />;
}
