import { ApolloClient, ApolloLink, InMemoryCache, Observable } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { loadProfiles, profileInitialState, selectProfile } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { usePushTokenRegistration } from './usePushTokenRegistration';

const Home = () => {
  usePushTokenRegistration();
  return null;
};
const Application = createStaticNavigation(createNativeStackNavigator({ screens: { Home } }));

const visitHome = async (link: ApolloLink) => {
  const client = new ApolloClient({
    link,
    cache: new InMemoryCache(),
    defaultOptions: { watchQuery: {}, query: { errorPolicy: 'all' } },
  });
  const { unmount } = render(
    <ApolloProvider client={client}>
      <Application />
    </ApolloProvider>,
  );
  await act(() => new Promise((resolve) => setTimeout(resolve)));
  unmount();
};

const deadLine = new ApolloLink(() => new Observable((observer) => observer.error(new Error('No network'))));
const bank = new ApolloLink(
  () =>
    new Observable((observer) => {
      observer.next({ data: { setPushNotificationToken: true } });
      observer.complete();
    }),
);

test('the token counts as sent once the bank has it', async () => {
  const profile = { ...profileInitialState.currentProfile, customerNumber: '123456' };
  const agreement = {
    username: 'mari',
    authenticatedUserCode: '',
    firstName: '',
    lastName: '',
    agreementId: '',
    customerNumber: '123456',
    profiles: [profile],
  };
  dispatch(loadProfiles([agreement]));
  dispatch(selectProfile(profile));

  await visitHome(deadLine);
  expect(getState().misc.setPushNotificationToken).toBe(false);
  await visitHome(bank);
  expect(getState().misc.setPushNotificationToken).toBe(true);
});
