// Every page of a PDF document, with scrolling and zoom. Fills its parent.
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import PdfRendererView from 'react-native-pdf-renderer';
import { randomUUID } from './cryptography';
import { deleteDocument, writeDocument } from './files';
import { MAX_ZOOM, type PdfViewProps } from './pdfDocument';

export const PdfView = ({ base64, label, loader, onDrawn, onError }: PdfViewProps) => {
  const [address, setAddress] = useState<string>();
  const reportError = useEffectEvent(onError);

  // The renderer reads only files, so the document is cached while it is shown.
  useEffect(() => {
    const name = `${randomUUID()}.pdf`;
    let isCurrent = true;
    const written = writeDocument(name, base64).then(
      (newAddress) => isCurrent && setAddress(newAddress),
      () => isCurrent && reportError(),
    );
    return () => {
      isCurrent = false;
      setAddress(undefined);
      written.then(() => deleteDocument(name)).catch(() => undefined);
    };
  }, [base64]);

  return (
    <View accessibilityLabel={label} style={styles.view}>
      {address ? (
        <PdfRendererView
          source={address}
          maxZoom={MAX_ZOOM}
          // Also reported for the page that shows first.
          onPageChange={onDrawn}
          onError={onError}
          style={styles.pages}
        />
      ) : (
        loader
      )}
    </View>
  );
};

const styles = StyleSheet.create({ view: { flex: 1 }, pages: { backgroundColor: 'transparent' } });
