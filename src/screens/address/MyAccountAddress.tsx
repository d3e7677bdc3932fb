/*
 * Lists the user's saved addresses and lets them be added, edited or deleted. The query loads the
 * list under a key that holds the user id, and copies the answer into the app store on the way. A
 * deletion runs through the shared submission, and its success invalidates the list key, which
 * makes the mounted query fetch again. Pull to refresh and the editor's callback call refetch
 * directly.
 */
import { useMutation, useQuery, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { FlatList, View } from "react-native";

import { Divider } from "@/components/Divider";
import { ListRow } from "@/components/ListRow";
import { RefreshControl } from "@/components/RefreshControl";
import { SubmitStatus } from "@/components/SubmitStatus";
import { Spinner } from "@/components/tinted";
import UserApi from "@/core/api/UserApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useUserInfo } from "@/core/hooks/useUserInfo";
import type { ScreenProps } from "@/core/navigation";
import { dispatch } from "@/core/store";
import type { AddressBook } from "@/core/store/records";
import { USER_SET_ADDRESSES } from "@/core/store/user";
import { isStillHere } from "@/core/user/isStillHere";
import type { Id } from "@/core/utils/sameId";

import { AddressItem } from "./shared/AddressItem";
import { orderAddressBook } from "./shared/orderAddresses";
import { PlaceApi } from "./shared/PlaceApi";
import { SavedAddressesHeader } from "./shared/SavedAddressesHeader";

/**
 * The common start of the query key. Invalidation matches by prefix, so this key without an id
 * also reaches an entry such as ["queryUserAddresses", "7"].
 */
const listKey = ["queryUserAddresses"];

/** The address book. */
export default function MyAccountAddress({ navigation }: ScreenProps<"MyAddressScreen">) {
  const queryClient = useQueryClient();
  const userId = useUserInfo()?.id ?? "";
  const [isDeleting, setIsDeleting] = useState(false);
  const submission = useSubmit();
  const {
    data: book,
    isPending,
    refetch,
  } = useQuery({
    queryKey: [...listKey, userId],
    queryFn: async () => {
      const payload = await UserApi.getAddresses<AddressBook>(userId);
      // The user may have changed while the request ran, so the store is written only if
      // isStillHere accepts the id the request was made for. The query cache needs no such check,
      // because the id is part of its key.
      if (isStillHere(userId)) dispatch({ type: USER_SET_ADDRESSES, payload });
      return payload;
    },
  });
  const { mutateAsync: deleteAddress } = useMutation({
    mutationKey: ["mutateDeleteAddress"],
    mutationFn: (id: Id) => PlaceApi.deleteAddress(id),
    // Returning the promise keeps the mutation pending until the list has been fetched again, so
    // the submission lasts as long.
    onSuccess: () => queryClient.invalidateQueries({ queryKey: listKey }),
  });
  // There is no book before the first answer, yet the header reads addresses.length, so
  // orderAddressBook has to return an array for undefined too.
  const addresses = orderAddressBook(book?.data);

  return (
    <View className="flex-1 bg-background">
      <FlatList
        data={addresses}
        keyExtractor={({ user_addr_id }) => String(user_addr_id)}
        refreshControl={<RefreshControl refreshing={false} onRefresh={() => void refetch()} />}
        ListHeaderComponent={
          <>
            <ListRow
              icon="add-circle-outline"
              title="add_new_address"
              onPress={() => navigation.navigate("AddressScreen", { type: "add_new" })}
            />
            <Divider />
            {addresses.length > 0 && (
              <SavedAddressesHeader
                isDeleting={isDeleting}
                onToggle={() => setIsDeleting(!isDeleting)}
              />
            )}
          </>
        }
        ItemSeparatorComponent={Divider}
        ListFooterComponent={isPending ? <Spinner className="py-6 text-brand" /> : null}
        renderItem={({ item }) => (
          <AddressItem
            data={item}
            showDeleteButton={isDeleting}
            handleDeleteAddress={(id) => void submission.submit(() => deleteAddress(id))}
            handleEditAddressPress={(address) =>
              navigation.navigate("AddressScreen", {
                type: "edit",
                address,
                onCallback: () => void refetch(),
              })
            }
          />
        )}
      />
      <SubmitStatus {...submission} />
    </View>
  );
}
