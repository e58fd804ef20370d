// The bank's electronic seal: an ASiC-E container holding a file and the bank's signature over it (XAdES).

import { createHash, randomUUID, sign } from 'node:crypto';
import { strToU8, zipSync } from 'fflate';
import { createAuthority } from './certificates.ts';

const CONTAINER_TYPE = 'application/vnd.etsi.asic-e+zip';
const DSIG = 'http://www.w3.org/2000/09/xmldsig#';
const XADES = 'http://uri.etsi.org/01903/v1.3.2#';
const SHA256 = 'http://www.w3.org/2001/04/xmlenc#sha256';
const C14N = 'http://www.w3.org/2001/10/xml-exc-c14n#';

/**
 * In base64, as a DigestValue element holds it.
 */
const digest = (content: string | Buffer) => createHash('sha256').update(content).digest('base64');

const manifest = (name: string, type: string) =>
  `<?xml version="1.0" encoding="UTF-8"?>\n<manifest:manifest xmlns:manifest="urn:oasis:names:tc:opendocument:xmlns:manifest:1.0" manifest:version="1.2">` +
  `<manifest:file-entry manifest:full-path="/" manifest:media-type="${CONTAINER_TYPE}"/>` +
  `<manifest:file-entry manifest:full-path="${name}" manifest:media-type="${type}"/></manifest:manifest>\n`;

/**
 * The attributes stand before URI because canonical XML sorts them by name, and Type precedes URI.
 * For the same reason an empty element has both a start and an end tag.
 */
const reference = (uri: string, value: string, attributes = '', transforms = '') =>
  `<ds:Reference${attributes} URI="${uri}">${transforms}<ds:DigestMethod Algorithm="${SHA256}"></ds:DigestMethod>` +
  `<ds:DigestValue>${value}</ds:DigestValue></ds:Reference>`;

export type File = { name: string; type: string; content: Buffer };

export const createSeal = (now: () => number) => {
  // Called once per seal, so all containers from one seal carry the same certificate.
  const { privateKey, certificate } = createAuthority('Ruvo Pank demonstration seal');

  // Written in canonical form from the start, so that what is signed is the text itself.
  const signature = ({ name, content }: File) => {
    // An XML id can't begin with a digit, as a UUID may, hence the prefix. The same id links the
    // signature, its "-P" properties and the Target below.
    const id = `S-${randomUUID()}`;
    // This text is both hashed and embedded, so the two must stay identical to the byte. Exclusive
    // canonicalization writes a namespace on the element that first uses it, which is why ds is
    // declared on DigestMethod and again on DigestValue.
    const properties =
      `<xades:SignedProperties xmlns:xades="${XADES}" Id="${id}-P"><xades:SignedSignatureProperties>` +
      `<xades:SigningTime>${new Date(now()).toISOString()}</xades:SigningTime><xades:SigningCertificate><xades:Cert>` +
      `<xades:CertDigest><ds:DigestMethod xmlns:ds="${DSIG}" Algorithm="${SHA256}"></ds:DigestMethod><ds:DigestValue xmlns:ds="${DSIG}">${digest(certificate)}` +
      '</ds:DigestValue></xades:CertDigest></xades:Cert></xades:SigningCertificate></xades:SignedSignatureProperties></xades:SignedProperties>';
    // Two hashes are signed: that of the file, found by its encoded name, and that of the
    // properties, which binds the signing time and the certificate. The ds namespace is repeated
    // here although the enclosing Signature declares it, since SignedInfo is canonicalized on its
    // own.
    const signedInfo =
      `<ds:SignedInfo xmlns:ds="${DSIG}"><ds:CanonicalizationMethod Algorithm="${C14N}"></ds:CanonicalizationMethod>` +
      '<ds:SignatureMethod Algorithm="http://www.w3.org/2001/04/xmldsig-more#ecdsa-sha256"></ds:SignatureMethod>' +
      reference(encodeURIComponent(name), digest(content)) +
      reference(
        `#${id}-P`,
        digest(properties),
        ' Type="http://uri.etsi.org/01903#SignedProperties"',
        `<ds:Transforms><ds:Transform Algorithm="${C14N}"></ds:Transform></ds:Transforms>`,
      ) +
      '</ds:SignedInfo>';
    // XML signatures hold an ECDSA value as its two numbers side by side, while Node gives DER
    // unless told otherwise.
    const value = sign('sha256', Buffer.from(signedInfo), { key: privateKey, dsaEncoding: 'ieee-p1363' });
    return (
      '<?xml version="1.0" encoding="UTF-8"?>\n<asic:XAdESSignatures xmlns:asic="http://uri.etsi.org/02918/v1.2.1#">' +
      `<ds:Signature xmlns:ds="${DSIG}" Id="${id}">${signedInfo}<ds:SignatureValue>${value.toString('base64')}</ds:SignatureValue>` +
      `<ds:KeyInfo><ds:X509Data><ds:X509Certificate>${certificate.toString('base64')}</ds:X509Certificate></ds:X509Data></ds:KeyInfo>` +
      `<ds:Object><xades:QualifyingProperties xmlns:xades="${XADES}" Target="#${id}">${properties}</xades:QualifyingProperties></ds:Object>` +
      '</ds:Signature></asic:XAdESSignatures>\n'
    );
  };

  // Stored, not deflated: the format requires that of "mimetype", which must also come first.
  return (file: File) =>
    Buffer.from(
      zipSync(
        {
          mimetype: strToU8(CONTAINER_TYPE),
          [file.name]: file.content,
          'META-INF/manifest.xml': strToU8(manifest(file.name, file.type)),
          'META-INF/signatures0.xml': strToU8(signature(file)),
        },
        { level: 0 },
      ),
    );
};

export const SEALED_TYPE = CONTAINER_TYPE;
