import { JSONParse } from "@/core/utils/CoreUtils";

import { ActionError, type MiniAppAction, toParams, toReplyError } from "./MiniAppAction";

/** Nothing that a page sends can be relied on. */
interface BridgeRequest {
  action?: unknown;
  identifier?: unknown;
  params?: unknown;
}

export interface BridgeReply extends Omit<BridgeRequest, "params"> {
  data?: unknown;
  error?: object;
  channel: "postMessage";
}

/** Carries out what a page asks for. Never fails: the reply tells what went wrong. */
export async function answerRequest(
  text: string,
  actions: MiniAppAction[],
  isTrusted: boolean,
): Promise<BridgeReply> {
  const { action: name, identifier, params }: BridgeRequest = toParams(JSONParse(text));
  const channel = "postMessage";
  try {
    const action = actions.find((one) => one.name === name && (isTrusted || !one.isGated));
    if (!action) throw new ActionError("404", "requested action not found");
    const data = await action.run(toParams(params), { raw: params, isTrusted });
    return { action: name, identifier, data, channel };
  } catch (error) {
    return { action: name, identifier, error: toReplyError(error), channel };
  }
}
