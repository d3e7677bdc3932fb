import { Spinner } from "@/components/tinted";

export default function StartScreen() {
  return <Spinner className="flex-1 text-brand" />;
}
