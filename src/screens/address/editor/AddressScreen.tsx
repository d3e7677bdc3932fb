import type { ScreenProps } from "@/core/navigation";

import type { ParamsOf } from "../shared/params";
import { AddressEditor } from "./AddressEditor";
import { useNewAddress } from "./useNewAddress";
import { usePickedPlace } from "./usePickedPlace";
import { useSavedAddress } from "./useSavedAddress";

/** Places a location under a pin, to hand it over or to save it as an address. */
export default function AddressScreen({ route }: ScreenProps<"AddressScreen">) {
  // A page may open the route by its name alone.
  const params = route.params ?? { type: "select" };
  if (params.type === "add_new") return <NewAddress params={params} />;
  if (params.type === "edit") return <SavedAddress params={params} />;
  return <PickedPlace params={params} />;
}

const NewAddress = ({ params }: { params: ParamsOf<"add_new"> }) => (
  <AddressEditor
    {...useNewAddress(params)}
    title="add_new_address"
    button="create_now"
    options={params}
  />
);

const SavedAddress = ({ params }: { params: ParamsOf<"edit"> }) => (
  <AddressEditor
    {...useSavedAddress(params)}
    title="update_address"
    button="update"
    options={params}
  />
);

const PickedPlace = ({ params }: { params: ParamsOf<"select"> }) => (
  <AddressEditor
    {...usePickedPlace(params)}
    title="select_address"
    button="select_location"
    options={params}
  />
);
