/*
 * Offers the monthly repayment as amounts, though the bank is told a percentage. Each offered
 * percentage is turned into an amount of the contract's current limit and shown as a circle. A
 * choice is handed to the caller together with that limit, and the sheet closes at once.
 */
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { decimalOf, formatDecimal, isPositive } from '@/core/money/amount';
import { roundAmount } from '@/core/money/decimal';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { StepLayout } from '@/ui/flow/StepLayout';
import { CircleGrid } from './CircleGrid';
import { GetAvailableOvCreditPercentagesDocument } from './loyalty.generated';
import { trackLoyaltyCredit, useGetOVContract } from './loyaltyApi';
import { repaymentAmount } from './loyaltyRules';

/**
 * The change is run by the caller, so its progress and outcome belong there and outlast this
 * sheet.
 */
interface Props {
  onClose: () => void;
  onRepaymentAmountChange: (change: { creditLimitAmount: number; paymentAmountPrc: number }) => void;
}

export const OVCardCreditRepaymentAmountModalContentView = ({ onClose, onRepaymentAmountChange }: Props) => {
  const { t } = useTranslation();
  // Never from the cache: the limit is sent back with the choice, and it may just have changed.
  const contract = useGetOVContract({ cache: false });
  const percentages = useBankQuery(GetAvailableOvCreditPercentagesDocument, {
    select: (data) => data.getAvailableOVCreditPercentages,
  });
  const title = t('ovCard.repaymentAmount.title');

  // The limit is text in the contract but a number in the change. The sheet closes without waiting
  // for the caller's result.
  const choose = (limit: string, paymentAmountPrc: number) => {
    trackLoyaltyCredit('Repayment amount select');
    onRepaymentAmountChange({ creditLimitAmount: Number(limit), paymentAmountPrc });
    onClose();
  };

  // Both queries start with the sheet; the nesting only orders what is shown. Without a positive
  // limit there is nothing to take a percentage of, so no circles are drawn. Pressing the amount
  // already in force just closes the sheet, with no request.
  return (
    <>
      <SheetHeader title={title} />
      <StepLayout title={t('ovCard.repaymentAmount.heading')}>
        <QueryView query={contract}>
          {({ creditLimit, paymentAmount }) =>
            isPositive(creditLimit) && (
              <QueryView query={percentages}>
                {(offered) => (
                  <CircleGrid
                    label={title}
                    options={offered.map(({ value }) => {
                      // The contract gives the repayment as an amount, not a percentage, so the
                      // selected circle is found by comparing amounts. The contract's side is
                      // rounded first, as a stray fraction would leave no circle selected.
                      const amount = repaymentAmount(creditLimit.value, value);
                      return {
                        value,
                        label: formatDecimal(amount),
                        isSelected: amount === roundAmount(decimalOf(paymentAmount)),
                      };
                    })}
                    disabled={contract.loading}
                    onSelect={({ value, isSelected }) =>
                      isSelected ? onClose() : choose(creditLimit.value, value)
                    }
                  />
                )}
              </QueryView>
            )
          }
        </QueryView>
      </StepLayout>
    </>
  );
};
