import { useEffect, useEffectEvent, useRef } from "react";

import { confirm } from "@/components/overlays/feedback";

import { ageQuestionOf } from "./price/estimateFailure";

/**
 * Asks once whether the person is old enough, where an estimate was refused for that. The result lets
 * it ask again, for whoever wants to try again.
 */
export function useAgeQuestion(failure: unknown, onAnswer: (isOldEnough: boolean) => void) {
  const question = ageQuestionOf(failure);
  const isAsked = useRef(false);

  const ask = useEffectEvent(async () => {
    isAsked.current = true;
    onAnswer(await confirm({ title: question }));
  });

  useEffect(() => {
    if (!question || isAsked.current) return;
    const timer = setTimeout(() => void ask(), 500);
    return () => clearTimeout(timer);
  }, [question]);

  return () => void (isAsked.current = false);
}
