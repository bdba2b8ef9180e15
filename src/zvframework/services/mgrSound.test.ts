/*
 * Runs the sound manager on a simulated platform, with a record store in memory and a `sound_db`
 * of three rows. The order of the setup matters: the platform is chosen before the engine starts,
 * and the table and assets are filled before a test plays anything. The manager's state is static
 * and outlives a test, hence the `stopAll` before each one.
 */
import { beforeEach, expect, it } from 'vitest';
import { cfg } from '@/cfg';
import { ASSET, assets } from '@/engine/assets';
import { engine } from '@/engine/engine';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { game } from '../game';
import { mgrDirector } from '../mgrDirector';
import { SOUND } from '../sounds';
import { mgrSound } from './mgrSound';

const machine = new NodePlatform({ files: {} });
usePlatform(machine);
engine.start();
const saved: Record<string, unknown> = {};
Object.assign(game, {
  mgrDirector,
  mgrRecord: {
    getData: (key: string) => saved[key],
    // Stores a deep copy, so that later changes to the caller's object can't alter the saved data.
    setData: (key: string, value: unknown) => Object.assign(saved, { [key]: structuredClone(value) }),
    _requestFlush: () => {},
  },
});
const { townMusic: town, parkMusic: park, shiftBell: bell, rollUp: late, foghorn: unknown } = SOUND;
cfg.setAllDbs({
  sound_db: {
    [town]: { id: town, type: 1, fileName: 'sound/town.mp3' },
    [park]: { id: park, type: 1, fileName: 'sound/park' },
    [bell]: { id: bell, type: 2, fileName: 'sound/v1.2/bell.mp3' },
  },
});
// These paths must equal what `getUrl` makes of the table: `sound/town.mp3` is asked for as
// `sound/town`, while the bell keeps its extension.
for (const path of ['sound/town', 'sound/park', 'sound/v1.2/bell.mp3'])
  assets.register(path, ASSET.audio, () => ({ bytes: new Uint8Array(), seconds: 1, loops: !path.includes('bell') }));
/**
 * Resolves in a later timer turn, which gives pending loads the chance to call back first.
 */
const arrive = () => new Promise((resolve) => setTimeout(resolve));
const sounding = () => [town, park, bell].filter((id) => mgrSound.isSoundPlaying(id));
beforeEach(() => mgrSound.stopAll());

it('plays only the last music that was asked for, and effects over it', async () => {
  mgrSound.play(town);
  mgrSound.play(park);
  mgrSound.play(bell);
  mgrSound.play(unknown);
  await arrive();
  expect([sounding(), mgrSound.getPlayingMusicSoundId()]).toEqual([[park, bell], park]);
  // The bell doesn't loop and has `seconds: 1`, so it is over after this step, while the looping
  // music goes on.
  machine.pass(1_500);
  expect(sounding()).toEqual([park]);
  mgrSound.stop(town);
  expect(sounding()).toEqual([park]);
  mgrSound.stop(park);
  expect([sounding(), mgrSound.getPlayingMusicSoundId()]).toEqual([[], null]);
});

it('a sound that is stopped before it has loaded stays silent', async () => {
  assets.register('sound/late', ASSET.audio, () => ({ bytes: new Uint8Array(), seconds: 1, loops: false }));
  Object.assign(cfg.get_sound_db_map(), { [late]: { id: late, type: 2, fileName: 'sound/late' } });
  mgrSound.play(late);
  mgrSound.stop(late);
  await arrive();
  expect(mgrSound.isSoundPlaying(late)).toBe(false);
  // The clip is cached by now, so `play` starts it at once, and its new request number lies above
  // the one that `stop` has noted.
  mgrSound.play(late);
  expect(mgrSound.isSoundPlaying(late)).toBe(true);
});

it('keeps the volumes that the player has set, silence included', () => {
  mgrSound.setMusicVomue(0);
  mgrSound.setEffectVolume(7);
  // `true` skips saving, so `loadRecord` brings back the result of the first call: 0 was raised to
  // 0.00001, as 7 was cut to 1.
  mgrSound.setMusicVomue(0.5, true);
  mgrSound.loadRecord();
  expect([mgrSound.getMusicVolmue(), mgrSound.getEffectVolume()]).toEqual([0.00001, 1]);
});

it('accepts file names with and without an extension', () => {
  expect([town, park, bell, unknown].map((id) => mgrSound.getUrl(id))).toEqual(['sound/town', 'sound/park', 'sound/v1.2/bell.mp3', '']);
});
