/*
 * Nests pressable links in one text, so that they wrap along with the words around them.
 */
import { openExternalLink } from '@/core/links/links';
import { Text } from '@/ui/text/Text';

/**
 * A link's text is also its React key, so links in one paragraph need different texts.
 */
type Piece = string | [text: string, address: string];

/** One paragraph of texts and links to documents. */
export const TermsText = ({ pieces }: { pieces: Piece[] }) => (
  <Text variant="P14">
    {pieces.map((piece) =>
      typeof piece === 'string' ? (
        piece
      ) : (
        <Text key={piece[0]} role="link" tone="interactive" onPress={() => openExternalLink(piece[1])}>
          {piece[0]}
        </Text>
      ),
    )}
  </Text>
);
