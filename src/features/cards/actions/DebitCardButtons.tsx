import { TileColumn, TileRow } from '@/banking/cards/tiles/CardButton';
import { OVBonusPointsInfo } from '@/banking/cards/tiles/OVBonusPointsInfo';
import { CustomerType } from '@/core/enumerations';
import type { DebitCard } from '@/core/store/cardRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { PartnersTile, SecurityTiles, SettingsTile, TransactionsTile, useIsMyOwnCard } from './commonTiles';

export const DebitCardButtons = ({ card }: { card: DebitCard }) => {
  const isMyOwnCard = useIsMyOwnCard(card);
  const { customerType } = useProfileSelector();
  return (
    <TileColumn>
      <SecurityTiles card={card} />
      <TileRow>
        <SettingsTile card={card} tallButton={isMyOwnCard} />
        <TransactionsTile card={card} tallButton={isMyOwnCard} />
        {isMyOwnCard ? <PartnersTile card={card} tallButton /> : null}
      </TileRow>
      {customerType === CustomerType.PRIVATE_PERSON ? <OVBonusPointsInfo parentView="DebitCard" /> : null}
    </TileColumn>
  );
};
