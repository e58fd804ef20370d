// The bank's id of the person who has signed in, by which a long session is theirs.
import { setItemData } from '@/core/storage';
import { onAction } from '@/core/store/onAction';
import { getItem } from '@/platform/keyValueStore';

/** The stored one may be another person's: of another tab, or from before the storage was full. */
let ownClientId = '';
onAction(({ type }) => {
  if (type === 'LOGOUT') ownClientId = '';
});

export const storeClientIdToStorage = (clientId: string) => {
  ownClientId = clientId;
  return setItemData('clientId', clientId);
};

/** Of the signed-in person, or of the last one. */
export const getClientId = async () => ownClientId || (await getItem('clientId').catch(() => null)) || '';
