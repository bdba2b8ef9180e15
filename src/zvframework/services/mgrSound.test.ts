import { beforeEach, expect, it } from 'vitest';
import { cfg } from '@/cfg';
import { ASSET, assets } from '@/engine/assets';
import { engine } from '@/engine/engine';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { game } from '../game';
import { mgrDirector } from '../mgrDirector';
import { mgrSound } from './mgrSound';

const machine = new NodePlatform({ files: {} });
usePlatform(machine);
engine.start();
const saved: Record<string, unknown> = {};
Object.assign(game, {
  mgrDirector,
  mgrRecord: {
    getData: (key: string) => saved[key],
    setData: (key: string, value: unknown) => Object.assign(saved, { [key]: structuredClone(value) }),
    _requestFlush: () => {},
  },
});
cfg.setAllDbs({
  sound_db: {
    1: { id: 1, type: 1, fileName: 'sound/town.mp3' },
    2: { id: 2, type: 1, fileName: 'sound/park' },
    3: { id: 3, type: 2, fileName: 'sound/v1.2/bell.mp3' },
  },
});
for (const path of ['sound/town', 'sound/park', 'sound/v1.2/bell.mp3'])
  assets.register(path, ASSET.audio, () => ({ bytes: new Uint8Array(), seconds: 1, loops: !path.includes('bell') }));
const arrive = () => new Promise((resolve) => setTimeout(resolve));
const sounding = () => [1, 2, 3].filter((id) => mgrSound.isSoundPlaying(id));
beforeEach(() => mgrSound.stopAll());

it('plays one music at a time, the last that was asked for, and effects over it', async () => {
  mgrSound.play(1);
  mgrSound.play(2);
  mgrSound.play(3);
  mgrSound.play(99);
  await arrive();
  expect([sounding(), mgrSound.getPlayingMusicSoundId()]).toEqual([[2, 3], 2]);
  machine.pass(1_500);
  expect(sounding()).toEqual([2]);
  mgrSound.stop(1);
  expect(sounding()).toEqual([2]);
  mgrSound.stop(2);
  expect([sounding(), mgrSound.getPlayingMusicSoundId()]).toEqual([[], null]);
});

it('stays silent when a sound is stopped before it has arrived', async () => {
  assets.register('sound/late', ASSET.audio, () => ({ bytes: new Uint8Array(), seconds: 1, loops: false }));
  Object.assign(cfg.get_sound_db_map(), { 4: { id: 4, type: 2, fileName: 'sound/late' } });
  mgrSound.play(4);
  mgrSound.stop(4);
  await arrive();
  expect(mgrSound.isSoundPlaying(4)).toBe(false);
  mgrSound.play(4);
  expect(mgrSound.isSoundPlaying(4)).toBe(true);
});

it('keeps how loud the player wants it, and silence is a choice too', () => {
  mgrSound.setMusicVomue(0);
  mgrSound.setEffectVolume(7);
  mgrSound.setMusicVomue(0.5, true);
  mgrSound.loadRecord();
  expect([mgrSound.getMusicVolmue(), mgrSound.getEffectVolume()]).toEqual([0.00001, 1]);
});

it('takes file names with and without an ending', () => {
  expect([1, 2, 3, 99].map((id) => mgrSound.getUrl(id))).toEqual(['sound/town', 'sound/park', 'sound/v1.2/bell.mp3', '']);
});
