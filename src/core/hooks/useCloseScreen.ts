import { StackActions, useNavigation, useRoute } from "@react-navigation/native";

/**
 * Closes the calling screen, also while another lies above it. Unlike `goBack`, it never takes a
 * second screen away, such as when a page says twice that it is done.
 */
export function useCloseScreen() {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => {
    const stack = navigation.getState();
    if (stack?.routes.some((route) => route.key === key))
      navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key });
  };
}
