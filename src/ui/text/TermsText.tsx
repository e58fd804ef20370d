import { openExternalLink } from '@/core/links/links';
import { Text } from './Text';

type Piece = string | [text: string, address: string];

const Link = ({ text, address }: { text: string; address: string }) => {
  // Leading and trailing spaces and punctuation must not be underlined.
  const [, before, name, after] = /^(\s*)(.*?)([\s,.]*)$/.exec(text) ?? [];
  return (
    <>
      {before}
      <Text role="link" tone="interactive" onPress={() => openExternalLink(address)}>
        {name ?? text}
      </Text>
      {after}
    </>
  );
};

/** One paragraph of texts and links to documents. */
export const TermsText = ({ pieces }: { pieces: Piece[] }) => (
  <Text variant="L14">
    {pieces.map((piece) =>
      typeof piece === 'string' ? piece : <Link key={piece[0]} text={piece[0]} address={piece[1]} />,
    )}
  </Text>
);
