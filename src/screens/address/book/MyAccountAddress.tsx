/*
 * Shows the address book with ways to add, edit and delete. The addresses, the loading state and
 * the error all come from useAddressBook. Pull to refresh, the retry after an error and the
 * editor's callback share one reload, so the screen keeps no request state for the list. Deletions
 * run through a single submission, whose state SubmitStatus shows below the list.
 */
import { useState } from "react";
import { FlatList, View } from "react-native";

import { Divider } from "@/components/layout/Divider";
import { Spinner } from "@/components/layout/tinted";
import { ListRow } from "@/components/lists/ListRow";
import { LoadError } from "@/components/lists/LoadError";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { ScreenProps } from "@/core/navigation";

import { AddressItem } from "../shared/AddressItem";
import { deleteAddress } from "../shared/deleteAddress";
import { orderAddressBook } from "../shared/orderAddresses";
import { SavedAddressesHeader } from "../shared/SavedAddressesHeader";
import { reloadAddressBook, useAddressBook } from "../shared/useAddressBook";

/** The address book. */
export default function MyAccountAddress({ navigation }: ScreenProps<"MyAddressScreen">) {
  // One flag for the whole list: the header toggles it, and the delete button appears or
  // disappears on every row together.
  const [isDeleting, setIsDeleting] = useState(false);
  const submission = useSubmit();
  const book = useAddressBook({ isFresh: true });
  // The header's length check and the rows use this same array, so the title and its toggle show
  // only when there is a row.
  const addresses = orderAddressBook(book.addresses);
  // The promise is dropped, because the footer takes its spinner and its error from book and not
  // from this call.
  const reload = () => void reloadAddressBook();

  return (
    <View className="flex-1 bg-background">
      <FlatList
        data={addresses}
        keyExtractor={({ user_addr_id }) => String(user_addr_id)}
        refreshControl={<RefreshControl refreshing={false} onRefresh={reload} />}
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
        ListFooterComponent={
          <>
            {book.isLoading && <Spinner className="py-6" />}
            {book.error && <LoadError error={book.error} onRetry={reload} />}
          </>
        }
        renderItem={({ item }) => (
          <AddressItem
            data={item}
            showDeleteButton={isDeleting}
            handleDeleteAddress={(id) => void submission.submit(() => deleteAddress(id))}
            handleEditAddressPress={(address) =>
              navigation.navigate("AddressScreen", { type: "edit", address, onCallback: reload })
            }
          />
        )}
      />
      <SubmitStatus {...submission} />
    </View>
  );
}
