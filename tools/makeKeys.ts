import { writeFileSync } from 'node:fs';
import forge from 'node-forge';

/**
 * Makes the keys with which saves are exported and writes them into `.env.local`, which stays on this machine.
 * Texts exported under one pair can only be read with the same pair: keep it with the build.
 */
const pair = () => forge.pki.rsa.generateKeyPair({ bits: 1024, e: 0x10001 });
const clean = (pem: string) => pem.replaceAll('\r', '').trim();

const moving = pair();
const reading = pair();
const settings = {
  VITE_PUBLICK_KEY1: clean(forge.pki.publicKeyToPem(moving.publicKey)),
  // The game expects one "=" more than the key has.
  VITE_PRIVATE_KEY1: clean(forge.pki.privateKeyToPem(moving.privateKey)).replace(/(=*)\n-----END/, '$1=\n-----END'),
  VITE_PUBLICK_KEY: clean(forge.pki.publicKeyToPem(reading.publicKey)),
};
writeFileSync(
  '.env.local',
  Object.entries(settings)
    .map(([name, key]) => `${name}="${key}"\n`)
    .join(''),
);
writeFileSync('reader.key.local', `${clean(forge.pki.privateKeyToPem(reading.privateKey))}\n`);
console.log('.env.local has the keys of the build; reader.key.local opens saves that players send in.');
