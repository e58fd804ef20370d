// The sheet's first page: the application as a letter, and the ways to redirect a benefit or a pension.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '@/core/dates';
import { SOCIAL_INSURANCE_PORTAL, siteAddress } from '@/features/marketing/addresses';
import { useTranslation } from '@/i18n/useTranslation';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { ListSkeleton } from '@/ui/feedback/QueryView';
import { RoundedChoiceSelector } from '@/ui/form/RoundedChoiceSelector';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { Sizing } from '@/ui/theme/sizing';
import { type Application, track } from './application';
import { SheetStep } from './SheetStep';

const texts = 'incomeOvertake.sheet';

interface Props {
  application: Application;
  /**
   * Passed on to the sheet's header; this page doesn't use it otherwise.
   */
  hasEntries: boolean;
  /** The customer's contact details are loading. */
  loading: boolean;
  onEdit: () => void;
  onNext: () => void;
  onOpenPage: (address: string) => void;
}

const IncomeOverTakePreviewSheet = ({ application, loading, onEdit }: Props) => {
  const { t } = useTranslation();
  // The letter quotes the contact details, so it waits for them instead of appearing first with
  // gaps.
  if (loading) return <ListSkeleton />;

  const edit = () => {
    track('Change button clicked');
    onEdit();
  };

  return (
    <Paper style={styles.card}>
      <View style={styles.titleRow}>
        <Text role="heading" aria-level={2} variant="P16Bold">
          {t(`${texts}.application.previewTitle`)}
        </Text>
        <SmallSideButton title={t(`${texts}.application.changeButton`)} onPress={edit} />
      </View>
      <TextContent
        text={t(`${texts}.application.previewText`, { ...application, date: formatDate(application.date) })}
      />
    </Paper>
  );
};

/**
 * Uses nothing of the application: both cards lead to web pages, opened by the sheet through
 * `onOpenPage`.
 */
const IncomeOverTakePensionSheet = ({ onOpenPage }: Props) => {
  const { t, language } = useTranslation();
  // The keys must be the same words as the ways listed below, because each card looks up its
  // address by its way.
  const addresses = { social: SOCIAL_INSURANCE_PORTAL, office: siteAddress('offices', language) };

  const openWebView = (address: string) => {
    track('Change button clicked');
    onOpenPage(address);
  };

  // Each way names its texts and its address: `social` gives `pension.socialTitle`,
  // `pension.socialDetails`, `pension.socialButton` and `addresses.social`. A third way needs all
  // four.
  return (['social', 'office'] as const).map((way) => (
    <Paper key={way} style={styles.card}>
      <Text role="heading" aria-level={2} variant="P16Bold">
        {t(`${texts}.pension.${way}Title`)}
      </Text>
      <TextContent text={t(`${texts}.pension.${way}Details`)} />
      <View style={styles.titleRow}>
        <SmallSideButton
          title={t(`${texts}.pension.${way}Button`)}
          onPress={() => openWebView(addresses[way])}
        />
      </View>
    </Paper>
  ));
};

export const ApplicationPage = (props: Props) => {
  const { application, hasEntries, loading, onNext } = props;
  // Kept in this page, which the sheet unmounts when it shows another view, so coming back from
  // the form or the receiver step starts at the income tab again.
  const [tab, setTab] = useState<'income' | 'pension'>('income');
  const { t } = useTranslation();
  const title = t(`${texts}.application.title`);
  const isIncome = tab === 'income';

  // Tracks the tab that was pressed, not the one being left.
  const selectTab = (selected: typeof tab) => {
    track(`${selected === 'income' ? 'Income' : 'Pension'} tab clicked`);
    setTab(selected);
  };

  const next = () => {
    track('Next button clicked');
    onNext();
  };

  // The next step is closed while the contact details load and as long as no account is chosen.
  // `getInitialIban` finds none when the customer has neither a default account nor one in the
  // system currency; the form is then no help either, as its account selector needs a chosen
  // account to appear.
  const action = {
    title: t(`${texts}.application.continue`),
    disabled: loading || !application.iban,
    leadsOn: true,
    handleClick: next,
  };
  // The values double as the last part of the translation keys, such as `tabs.income`, and as the
  // states of `tab`.
  const tabs = (['income', 'pension'] as const).map((value) => ({
    value,
    title: t(`${texts}.tabs.${value}`),
  }));

  // The pension tab passes no action, which leaves the step without a bottom button: there is no
  // application to send from there.
  return (
    <SheetStep title={title} action={isIncome ? action : undefined} hasEntries={hasEntries}>
      <RoundedChoiceSelector label={title} options={tabs} selected={tab} onClick={selectTab} />
      {isIncome ? <IncomeOverTakePreviewSheet {...props} /> : <IncomeOverTakePensionSheet {...props} />}
    </SheetStep>
  );
};

const styles = StyleSheet.create({
  card: { gap: Sizing.spacer.medium, padding: Sizing.spacer.base },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
