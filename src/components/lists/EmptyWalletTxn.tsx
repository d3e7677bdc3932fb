import type { ReactElement } from "react";

import { Icon } from "../pictures/Icon";
import { EmptyState } from "./EmptyState";

interface Props {
  /** The first page is on its way: nothing shows. */
  loading?: boolean;
  /** A text element in the place of "No transaction". */
  message?: ReactElement;
}

/** An empty list of transactions. */
export const EmptyWalletTxn = ({ loading, message }: Props) =>
  !loading && (
    <EmptyState
      picture={<Icon set="Ionicons" name="clipboard" size={80} className="text-muted-foreground" />}
      text={message ?? "msg_no_transaction"}
    />
  );
