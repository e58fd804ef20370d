import { useState } from 'react';

/** What the customer has chosen for `subject`, such as a card's holder. For another one, nothing is chosen yet. */
export const useChoiceFor = <Value>(subject: string) => {
  const [chosen, setChosen] = useState<{ subject: string; value: Value }>();
  const choose = (value: Value) => setChosen({ subject, value });
  return [chosen?.subject === subject ? chosen.value : undefined, choose] as const;
};
