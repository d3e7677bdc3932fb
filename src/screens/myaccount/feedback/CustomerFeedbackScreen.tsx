/*
 * Puts a choice of service into the shared feedback form. useFeedbackForm holds the values and
 * reports how sending went, which is shown as a toast, while FeedbackFields draws the inputs.
 * Services keeps no choice itself: it gets the selected id and passes taps up, so the service is
 * part of the form's values like the rest.
 */
import { View } from "react-native";

import { Chips } from "@/components/choices/Chips";
import { FormPage } from "@/components/layout/FormPage";
import { Image } from "@/components/layout/tinted";
import { showToast } from "@/components/overlays/feedback";
import { useLocale } from "@/core/i18n/useLocale";
import { useServiceListApi } from "@/core/serviceMenu/useServiceListApi";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { AppUtils } from "@/core/utils/AppUtils";
import { type Id, sameId } from "@/core/utils/sameId";

import { FeedbackFields } from "../shared/FeedbackFields";
import { useFeedbackForm } from "../shared/useFeedbackForm";

/** What the person thinks of a service, or of the whole. */
export default function CustomerFeedbackScreen() {
  const form = useFeedbackForm({
    onResult: ({ type, message }) => showToast({ type, text: message, duration: 4000 }),
  });
  const { values, change } = form;
  // A tap on the chosen service takes it back: with 7 selected, another tap on 7 gives null, and a
  // tap on 9 gives 9.
  return (
    <FormPage
      className="flex-1 bg-background"
      contentContainerClassName="py-4"
      keyboardDismissMode="on-drag"
    >
      <View className="px-5">
        <FeedbackFields form={form} showTitle={false}>
          <Services
            selected={values.service_id}
            onSelect={(id) => change({ service_id: sameId(id, values.service_id) ? null : id })}
          />
        </FeedbackFields>
      </View>
    </FormPage>
  );
}

interface ServicesProps {
  /**
   * Null while no service is chosen.
   */
  selected: Id | null;
  onSelect(id: Id): void;
}

function Services({ selected, onSelect }: ServicesProps) {
  const { locale } = useLocale();
  const { deliveryAddress } = useDeliveryAddress();
  const { serviceMenuList } = useServiceListApi(deliveryAddress);
  // Only is_active that is exactly true lets a service in, so a missing flag leaves it out. Its
  // plain name goes along as the fallback for the localized one.
  const options = serviceMenuList
    .filter(({ is_active }) => is_active === true)
    .map((service) => ({
      value: service.id,
      label: AppUtils.getLocaleField(service, "name", locale, service.name) ?? "",
      icon: service.icon ? (
        <Image source={{ uri: service.icon }} style={{ width: 20, height: 20 }} />
      ) : undefined,
    }));
  // Without any active service the whole row is left out, and the form works on without a choice.
  return options.length ? (
    // The row scrolls from edge to edge.
    <View className="-mx-5">
      <Chips
        options={options}
        selected={selected}
        onSelect={onSelect}
        label="service"
        className="px-5"
      />
    </View>
  ) : null;
}
