/*
 * Lays out the tiles of a debit card: security first, then settings, transactions and partners,
 * then the bonus points. Partners appear only on the customer's own card, and all tiles of that
 * row turn tall together when they do. Company customers don't see the bonus points.
 */
import { TileColumn, TileRow } from '@/banking/cards/tiles/CardButton';
import { OVBonusPointsInfo } from '@/banking/cards/tiles/OVBonusPointsInfo';
import type { DebitCard } from '@/core/store/cardRecords';
import { useIsCompany } from '@/core/store/selectors';
import { PartnersTile, SecurityTiles, SettingsTile, TransactionsTile, useIsMyOwnCard } from './commonTiles';

export const DebitCardButtons = ({ card }: { card: DebitCard }) => {
  const isMyOwnCard = useIsMyOwnCard(card);
  const isCompany = useIsCompany();
  return (
    <TileColumn>
      <SecurityTiles card={card} />
      <TileRow>
        <SettingsTile card={card} tallButton={isMyOwnCard} />
        <TransactionsTile card={card} tallButton={isMyOwnCard} />
        {isMyOwnCard ? <PartnersTile card={card} tallButton /> : null}
      </TileRow>
      {isCompany ? null : <OVBonusPointsInfo parentView="DebitCard" />}
    </TileColumn>
  );
};
