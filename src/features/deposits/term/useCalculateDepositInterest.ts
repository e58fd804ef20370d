// The first step's values, and the bank's calculation for them.
import { useRef, useState } from 'react';
import { DEPOSIT_TYPE, InterestPaymentFrequency } from '@/banking/deposits/depositRecords';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { systemCurrency } from '@/core/money/basics';
import { useTimeout } from '@/core/useTimeout';
import { deepEqual } from '@/core/values';
import type { PlainTextKey } from '@/i18n/keys';
import { guardAgainstDoubleTap } from '@/ui/navigation/doubleTap';
import { CalculateDepositInterestDataDocument } from './termDeposit.generated';
import {
  getPeriodBracket,
  hasCampaign,
  type InterestData,
  type Terms,
  type TermsForm,
  toTerms,
} from './termRules';

const TYPING_PAUSE = 1000;

const toInput = ({ amount, months, frequency, code }: Terms) => ({
  campaignCode: code,
  depositPeriodMonths: months,
  depositType: DEPOSIT_TYPE,
  depositAmount: { value: String(amount), currency: systemCurrency },
  interestPaymentFrequencyType: frequency,
});

/** A campaign may hold for another period than the one asked for. */
const periodOf = (data: InterestData, asked: Terms) =>
  (hasCampaign(data) && data.depositPeriod) || asked.months;

export const useInterest = (terms: Terms | undefined, onData?: (data: InterestData) => void) =>
  useBankQuery(CalculateDepositInterestDataDocument, {
    variables: { depositInput: terms && toInput(terms) },
    select: (data) => data.calculateDepositInterestData,
    allowPartial: false,
    cache: true,
    skip: !terms,
    onData,
  });

export const useCalculateDepositInterest = (initialPeriod = '12') => {
  const [form, setForm] = useState<TermsForm>({
    amountText: '100',
    periodText: initialPeriod,
    frequency: InterestPaymentFrequency.IN_THE_END,
    appliedCode: '',
  });
  // A campaign's own period takes its place in the form.
  const [typedPeriod, setTypedPeriod] = useState(initialPeriod);
  const terms = toTerms(form);
  const [asked, setAsked] = useState(terms);
  const [code, setCode] = useState({ text: '', isOpen: false, isRedundant: false });
  // What the bank has last said of one. It outlasts a recalculation, so that the code's row doesn't flicker.
  const [lastCode, setLastCode] = useState({ text: '', isAccepted: false });
  const bracket = useRef(getPeriodBracket(terms?.months ?? 0));
  const pause = useTimeout();

  const onCalculated = (data: InterestData) => {
    if (!asked || !deepEqual(asked, terms)) return;
    const answered = { text: asked.code, isAccepted: hasCampaign(data) && !data.campaignCodeIgnored };
    setLastCode(answered);
    const months = periodOf(data, asked);
    const hasLeftBracket = getPeriodBracket(months) !== bracket.current;
    bracket.current = getPeriodBracket(months);
    if (months !== asked.months) setForm({ ...form, periodText: String(months) });
    else if (hasLeftBracket && asked.code) {
      setCode({ text: '', isOpen: false, isRedundant: false });
      const withoutCode = { ...form, appliedCode: '' };
      pause.cancel();
      setForm(withoutCode);
      setAsked(toTerms(withoutCode));
    }
    // A second press on "Continue" would go on before the refusal has been read.
    else if (asked.code && !answered.isAccepted) guardAgainstDoubleTap();
  };

  const query = useInterest(asked, onCalculated);

  const update = (changes: Partial<TermsForm>, delay = 0) => {
    const next = { ...form, ...changes };
    const nextTerms = toTerms(next);
    setForm(next);
    if (deepEqual(nextTerms, terms)) return;
    pause.cancel();
    if (!nextTerms) return;
    const calculate = () => {
      setAsked(nextTerms);
      // The same terms need a new request too: their response may have changed the period.
      query.refetch();
    };
    if (delay) pause.start(calculate, delay);
    else calculate();
  };

  const { data, loading, error } = query;
  const isCurrent =
    asked && data && !loading && !error && deepEqual({ ...asked, months: periodOf(data, asked) }, terms);
  const result = isCurrent ? data : undefined;
  const isPeriodOfCampaign =
    result !== undefined && asked !== undefined && periodOf(result, asked) !== asked.months;
  const typedCode = code.text.trim();
  const isCodeAccepted = form.appliedCode !== '' && form.appliedCode === lastCode.text && lastCode.isAccepted;

  const getCodeError = (): PlainTextKey | undefined => {
    if (result?.campaignCodeIgnored && (code.isRedundant || form.appliedCode))
      return 'deposits.createDeposit.campaignAlreadyActivated';
    return result && form.appliedCode && !isCodeAccepted ? 'deposits.createDeposit.campaignError' : undefined;
  };

  const typeCode = (text: string) => {
    setCode({ text, isOpen: true, isRedundant: false });
    if (form.appliedCode && text.trim() !== form.appliedCode)
      update({ appliedCode: '', periodText: typedPeriod });
  };

  const type = (changes: Partial<TermsForm>) => {
    setTypedPeriod(changes.periodText ?? typedPeriod);
    update(changes, TYPING_PAUSE);
  };

  const applyCode = () => {
    if (result?.campaignCodeIgnored) return setCode({ ...code, isRedundant: true });
    if (terms) bracket.current = getPeriodBracket(terms.months);
    setCode({ ...code, isOpen: true });
    update({ appliedCode: typedCode });
  };

  return {
    form,
    terms,
    /** The calculation for exactly the present terms. */
    result,
    /** The campaign, with or without a code, has its own period, which has replaced the typed one. */
    isPeriodOfCampaign,
    failure: terms && deepEqual(asked, terms) ? error : undefined,
    retry: query.refetch,
    type,
    setFrequency: (frequency: InterestPaymentFrequency) => update({ frequency }),
    code: {
      text: code.text,
      isOpen: code.isOpen && !isCodeAccepted,
      isAccepted: isCodeAccepted,
      /** It has been typed, and could give another rate. */
      isPending: typedCode !== form.appliedCode && !result?.campaignCodeIgnored,
      error: getCodeError(),
      setOpen: (isOpen: boolean) => setCode({ ...code, isOpen }),
      type: typeCode,
      apply: applyCode,
    },
  };
};
