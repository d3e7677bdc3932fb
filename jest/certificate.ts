import {
  convertCertificateToCertificatePEM,
  generateKeyPair,
  generateSelfSignedCodeSigningCertificate,
} from "@expo/code-signing-certificates";

const certificate = generateSelfSignedCodeSigningCertificate({
  keyPair: generateKeyPair(),
  validityNotBefore: new Date(),
  validityNotAfter: new Date(Date.now() + 86_400_000),
  commonName: "Zorvik",
});

/** For which updates can be signed. */
export const signingCertificate = convertCertificateToCertificatePEM(certificate);

certificate.setExtensions([{ name: "keyUsage", digitalSignature: true }]);
certificate.tbsCertificate = null; // The old form, which it keeps.

/** One that may not sign code. */
export const plainCertificate = convertCertificateToCertificatePEM(certificate);
