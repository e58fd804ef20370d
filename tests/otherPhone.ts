import type { TestBank } from './connectBank';

/** Sends a GraphQL operation as the same person does on another phone. It takes no variables. */
export const askElsewhere = async (
  bank: TestBank,
  { personalCode }: { personalCode: string },
  query: string,
) => {
  const { accessToken } = bank.signIn(personalCode);
  const response = await bank.fetch(
    new Request(`${location.origin}/ib/graphql`, {
      method: 'POST',
      headers: { authorization: `Bearer ${accessToken}`, deviceId: 'other phone' },
      body: JSON.stringify({ query }),
    }),
  );
  const { data, errors } = await response.json();
  if (errors) throw new Error(errors[0].message);
  return data;
};
