// The two funded pension pillars.
import SproutIcon from 'lucide/dist/esm/icons/sprout.mjs';
import TreeDeciduousIcon from 'lucide/dist/esm/icons/tree-deciduous.mjs';
import type { TabParams } from '@/banking/navigation/routes';
import { BlockButton, InfoBlockWithChildren } from '@/features/deposits/InfoBlockWithChildren';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { useParamOnce } from '@/ui/navigation/useParamOnce';
import { PensaroPillar } from './pensaro';
import { useOpenPensaroWebView } from './useOpenPensaroWebView';
import { useShowPensaroDescription } from './useShowPensaroDescription';

/**
 * The blocks appear in this order. The pillar's value is also part of the translation keys, so
 * 'II' reads `pension.IIPillar.title`, and a changed value would need new keys.
 */
const pillars = [
  { pillar: PensaroPillar.SECOND, icon: TreeDeciduousIcon },
  { pillar: PensaroPillar.THIRD, icon: SproutIcon },
];

/** The tab's `pillar` opens the partner's pages without the description. */
export const Pension = ({ params }: { params: TabParams['moreTab'] }) => {
  // Both blocks share one action, so while the handover runs for one pillar, the buttons of both
  // are disabled.
  const { run: openPartner, isRunning } = useOpenPensaroWebView();
  const showDescription = useShowPensaroDescription();
  const { t } = useTranslation();

  // Only '2' is compared, and any other value opens the third pillar. That suits links, whose
  // reader in the routes accepts just 2 and 3; a new value would need a case here too.
  useParamOnce(
    params,
    'pillar',
    (pillar) => openPartner(pillar === '2' ? PensaroPillar.SECOND : PensaroPillar.THIRD),
    { opens: true },
  );

  // The description comes first, and the partner's pages open only if it resolves with true.
  // Closing it, or closing the consent text behind it, leaves the user on the tab.
  const start = async (pillar: PensaroPillar) => {
    track(`Pensaro ${pillar}-pillar description clicked`);
    if (await showDescription(pillar)) await openPartner(pillar);
  };

  return pillars.map(({ pillar, icon }) => {
    const title = t(`pension.${pillar}Pillar.title`);
    return (
      <InfoBlockWithChildren
        key={pillar}
        icon={icon}
        title={title}
        details={t(`pension.${pillar}Pillar.shortDescription`)}
      >
        <BlockButton
          title={t('pension.newPillarOpenButton')}
          about={title}
          disabled={isRunning}
          onPress={() => start(pillar)}
        />
      </InfoBlockWithChildren>
    );
  });
};
