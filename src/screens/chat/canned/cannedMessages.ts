/*
 * Loads the saved texts of a service and keeps the cached lists right after a change. Creating
 * fetches the lists again, while deleting takes the text out of the cache without another request.
 */
import { queryOptions, useMutation, useQuery, useQueryClient } from "@tanstack/react-query";

import { type Id, sameId } from "@/core/utils/sameId";

import { type CannedMessages, DriverChatApi } from "../shared/DriverChatApi";

/**
 * Begins the key of each list, so a filter on it alone matches the lists of whatever service.
 */
const all = "queryCannedMessage";

const cannedMessagesQuery = (service: string) =>
  queryOptions({
    queryKey: [all, service],
    // Passes on the signal that fires when a deletion cancels the query.
    queryFn: ({ signal }) => DriverChatApi.getCannedMessages(service, signal),
  });

/** The texts that the person has saved for chats of a service, and those offered to everybody. */
export const useTaxiCannedMessage = ({ service = "" }: { service?: string }) =>
  useQuery({ ...cannedMessagesQuery(service), enabled: !!service });

export function useMutateCreateSaveMessage({ service = "" }: { service?: string }) {
  const client = useQueryClient();
  return useMutation({
    mutationKey: ["createSaveMessage"],
    mutationFn: (text: string) => DriverChatApi.createCannedMessage(service, text),
    // Returning the promise keeps the mutation pending until the refresh is done.
    onSuccess: () => client.invalidateQueries({ queryKey: [all] }),
  });
}

export function useMutateDeleteSaveMessage() {
  const client = useQueryClient();
  return useMutation({
    mutationKey: ["deleteCannedMessages"],
    mutationFn: DriverChatApi.deleteCannedMessage,
    async onSuccess(_, deleted: Id) {
      // An answer that is on its way may still have it.
      await client.cancelQueries({ queryKey: [all] });
      // A list that hasn't loaded yet stays undefined.
      client.setQueriesData<CannedMessages>(
        { queryKey: [all] },
        (list) =>
          list && { ...list, messages: list.messages.filter(({ id }) => !sameId(id, deleted)) },
      );
    },
  });
}
