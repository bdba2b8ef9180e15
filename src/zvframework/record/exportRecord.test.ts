/*
 * Checks the RSA cipher against Node's own RSA, then sends a save out as text and back in. Both
 * halves use one key pair made at load. Before each test, stubs in `game` start collecting tips
 * and scene names in two emptied arrays, which show whether an import was accepted.
 */
import { constants, generateKeyPairSync, privateDecrypt, publicEncrypt } from 'node:crypto';
import { beforeEach, expect, it, vi } from 'vitest';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { Const } from '../Const';
import { game } from '../game';
import { packText } from './compress';
import { doExportRecordIn, doExportRecordOut } from './exportRecord';
import { mgrRecord } from './mgrRecord';
import { RsaCipher } from './RsaCipher';

const { publicKey, privateKey } = generateKeyPairSync('rsa', {
  modulusLength: 1024,
  publicKeyEncoding: { type: 'spki', format: 'pem' },
  privateKeyEncoding: { type: 'pkcs1', format: 'pem' },
});
const seal = new RsaCipher(publicKey);
const open = new RsaCipher(privateKey);

it('other RSA libraries can read its texts, and it can read theirs', () => {
  const theirs = publicEncrypt({ key: publicKey, padding: constants.RSA_PKCS1_PADDING }, Buffer.from('永兴')).toString('base64');
  expect(open.decryptUnicodeLong(theirs)).toBe('永兴');
  const ours = Buffer.from(seal.encryptUnicodeLong('永兴') as string, 'base64');
  // Without padding removal the whole block is visible: 0, 2, filler, a 0, then the text. The
  // search for that 0 starts at index 2, because the block itself begins with 0.
  const padded = privateDecrypt({ key: privateKey, padding: constants.RSA_NO_PADDING }, ours);
  expect(padded.subarray(0, 2)).toEqual(Buffer.from([0, 2]));
  expect(padded.subarray(padded.indexOf(0, 2) + 1).toString()).toBe('永兴');
});

// A 1024-bit key makes blocks of 128 bytes, of which padding takes at least 11, so 117 are left:
// 39 characters of 3 bytes fill one block exactly.
it.each([
  ['', 1],
  ['a'.repeat(117), 1],
  ['a'.repeat(118), 2],
  ['永'.repeat(39), 1],
  [`${'a'.repeat(113)}😀`, 2],
])('cuts %s into blocks that fit, and never through a character', (text, blocks) => {
  const sealed = seal.encryptUnicodeLong(text) as string;
  expect(atob(sealed).length).toBe(blocks * 128);
  expect(open.decryptUnicodeLong(sealed)).toBe(text);
});

const tips: string[] = [];
const warps: string[] = [];
beforeEach(() => {
  usePlatform(new NodePlatform({ files: {} }));
  tips.length = 0;
  warps.length = 0;
  Const.PUBLICK_KEY1 = publicKey;
  // The import removes the last "=" of this setting, so the test has to add one.
  Const.PRIVATE_KEY1 = privateKey.trim().replace(/(=*)\n-----END/, '$1=\n-----END');
  Object.assign(game, {
    mgrRecord,
    mgrSdk: { openId: 'li' },
    mgrTip: { showMsgTip: (text: string) => tips.push(text), showLoadingTip: () => {} },
    mgrDirector: { warpSceneWithEffect: (name: string) => warps.push(name) },
  });
  mgrRecord.init();
});

it('imports its own export, and only for the same user', async () => {
  const text = (await doExportRecordOut()) as string;
  await doExportRecordIn(text);
  expect([warps, tips]).toEqual([['vHubScene'], []]);
  // The text still names "li" in its head, so the import that has just worked must now be refused.
  game.mgrSdk.openId = undefined;
  await doExportRecordIn(text);
  expect([warps.length, tips]).toEqual([1, ['此存档与当前用户不匹配，请使用当前用户的存档']]);
});

it('refuses damaged and foreign texts, and changes nothing', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const text = (await doExportRecordOut()) as string;
  const foreign = seal.encryptUnicodeLong(btoa('{"a":1}')) as string;
  // Passes decryption, decompression and the check for head and data; only the conversion to the
  // current layout refuses it.
  const noGame = seal.encryptUnicodeLong(packText('{"head":{"openId":"li"},"data":{"a":1}}')) as string;
  for (const broken of ['', 'x', text.slice(0, 200), `${text.slice(0, 40)}AAAA${text.slice(44)}`, foreign, noGame]) await doExportRecordIn(broken);
  expect([warps, tips]).toEqual([[], Array(6).fill('解析存档失败')]);
});
