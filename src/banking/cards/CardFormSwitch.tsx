/*
 * Offers the two card forms as one labelled choice. It keeps no state: the caller passes
 * `selected` and must update it when `onClick` reports another form.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { RoundedChoiceSelector } from '@/ui/form/RoundedChoiceSelector';
import { CardType } from './cardVocabulary';

/**
 * All of these are spread into the selector unchanged, so a prop added here reaches it too.
 */
interface Props {
  selected: CardType;
  onClick: (form: CardType) => void;
  disabled?: boolean;
}

/** The choice between a virtual and a plastic card. */
export const CardFormSwitch = (props: Props) => {
  const { t } = useTranslation();
  return (
    <RoundedChoiceSelector
      {...props}
      label={t('cardsView.ordering.cardTypeChoiceTitle')}
      options={[
        { value: CardType.VIRTUAL, title: t('mainHeader.virtualCard') },
        { value: CardType.PLASTIC, title: t('mainHeader.plasticCard') },
      ]}
    />
  );
};
