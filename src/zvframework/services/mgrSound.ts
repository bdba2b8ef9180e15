/*
 * Plays music and effects through audio sources on one shared node, and keeps their volumes in the
 * player's record. A request looks up the sound's type, loads the clip unless it is cached, and
 * checks on arrival whether it still holds before a source starts. Music is checked by the wanted
 * id, effects by request numbers. Volume changes and pause tags meet in one method, which sets the
 * volume of all existing sources anew.
 */
import { cfg } from '@/cfg';
import { ASSET, type Asset } from '@/engine/assets';
import type { AudioClip } from '@/engine/audio/audioClip';
import { AudioSource } from '@/engine/audio/audioSource';
import { engine, FRAME } from '@/engine/engine';
import { Node } from '@/engine/node';
import { ScleableButton } from '../component/ScleableButton';
import { game } from '../game';
import { Manager } from '../Manager';
import { SOUND, type SoundId } from '../sounds';
import { clamp } from '../tools/data';

export const SOUND_TYPE_MUSIC = 1;
export const SOUND_TYPE_EFFECT = 2;

/** The volume that is stored for silence. */
const SILENT_VOLUME = 0.00001;

type Clip = Asset<AudioClip>;

/** Music and effects by their ids in `sound_db`. One music at a time, any number of effects. */
export class mgrSound extends Manager {
  static override readonly RECORD_KEY = 'sound';
  static playingMusicSoundId: SoundId | null = null;
  private static musicVolume = 1;
  private static effectVolume = 1;
  private static readonly allAudioClips = new Map<number, Clip>();
  private static _nodeRoot: Node | null = null;
  private static _musicSource: AudioSource | null = null;
  /**
   * Sources by sound id. An id has several once its effect has overlapped itself; they are kept
   * and used again.
   */
  private static readonly _effectSources = new Map<number, AudioSource[]>();
  /**
   * Counts the requests for effects. The number tells requests made before a `stop` from those
   * made after it.
   */
  private static wishes = 0;
  /** Number of the last request that `stop` has cancelled, by sound id. */
  private static readonly stopped = new Map<number, number>();
  /** The current reasons for silence, such as a video or a call. */
  private static readonly pauseSoundTagDict = new Set<string>();

  static override onLoad(): void {
    super.onLoad();
    mgrSound.loadRecord();
    ScleableButton.setSoundPlayHandler(() => mgrSound.play(SOUND.button));
    // Removes the handlers of an earlier `onLoad`, so that loading again doesn't register them
    // twice.
    engine.offTarget(mgrSound);
    engine.on(FRAME.hide, () => mgrSound.pauseSound('hidden'), mgrSound);
    engine.on(FRAME.show, () => mgrSound.resumeSound('hidden'), mgrSound);
  }
  static override loadRecord(): void {
    const { musicVolume, effectVolume } = mgrSound.read({ musicVolume: 1, effectVolume: 1 });
    mgrSound.musicVolume = clamp(musicVolume, 0, 1);
    mgrSound.effectVolume = clamp(effectVolume, 0, 1);
    mgrSound.applyVolumes();
  }
  static override saveRecord(): void {
    game.mgrRecord.setData('sound', { musicVolume: mgrSound.musicVolume, effectVolume: mgrSound.effectVolume });
    game.mgrRecord._requestFlush('sound');
  }

  // ——— playing

  /** Plays a sound. Music replaces the one before; if it is already playing, it goes on. */
  static play(id: SoundId): void {
    const type = cfg.get_sound_db(id)?.type;
    if (type === SOUND_TYPE_MUSIC) {
      // The id is set as soon as music is asked for, so this also holds while the clip is still
      // loading.
      if (mgrSound.playingMusicSoundId === id) return;
      mgrSound._stopMusic();
      // Must be set before `load`, which calls back at once for a cached clip; the callback would
      // otherwise reject its own music.
      mgrSound.playingMusicSoundId = id;
      mgrSound.load(id, (clip) => {
        // Another music may have been asked for during the load. With town and then park
        // requested, town's clip arrives, finds park's id here and stays silent.
        if (clip && mgrSound.playingMusicSoundId === id) mgrSound.playMusic(clip);
      });
    } else if (type === SOUND_TYPE_EFFECT) {
      const wish = ++mgrSound.wishes;
      mgrSound.load(id, (clip) => {
        // With request 5 still loading, `stop` notes 5, and 5 > 5 fails. A later `play` gets 6 and
        // is heard. An id that was never stopped counts as 0, below the first request's 1.
        if (clip && wish > (mgrSound.stopped.get(id) ?? 0)) mgrSound.playEffect(id, clip);
      });
    }
  }
  /** Repeats an effect until `stop` is called. `began` gets its source, for instance to change the speed. */
  static playLoop(soundId: SoundId, began: (source: AudioSource) => void): void {
    const wish = ++mgrSound.wishes;
    mgrSound.load(soundId, (clip) => {
      if (clip && wish > (mgrSound.stopped.get(soundId) ?? 0)) began(mgrSound.playEffect(soundId, clip, true));
    });
  }
  static preload(soundId: SoundId, done: () => void): void {
    // `done` is called after a failed load too, so a caller that waits for several sounds doesn't
    // hang on one of them.
    mgrSound.load(soundId, () => done());
  }
  /** Stops a sound, also one that hasn't loaded yet. */
  static stop(soundId: SoundId): void {
    // Notes the newest number given to any effect, which covers all earlier requests for this id
    // without listing them.
    mgrSound.stopped.set(soundId, mgrSound.wishes);
    if (mgrSound.playingMusicSoundId === soundId) mgrSound._stopMusic();
    for (const source of mgrSound._effectSources.get(soundId) ?? []) source.stop();
  }
  static stopAll(): void {
    for (const { id } of Object.values(cfg.get_sound_db_map())) mgrSound.stop(id);
  }
  static _stopMusic(_fade = false): void {
    // Clearing the id also cancels music that is still loading, because its callback compares
    // against it.
    mgrSound.playingMusicSoundId = null;
    mgrSound._musicSource?.stop();
  }

  static isSoundPlaying(soundId: SoundId): boolean {
    const type = cfg.get_sound_db(soundId)?.type;
    // The id alone isn't enough: it is already set during loading, when the source is still
    // silent.
    if (type === SOUND_TYPE_MUSIC) return mgrSound.playingMusicSoundId === soundId && (mgrSound._musicSource?.isPlaying ?? false);
    return mgrSound._effectSources.get(soundId)?.some((source) => source.isPlaying) ?? false;
  }
  static getPlayingMusicSoundId(): SoundId | null {
    return mgrSound.playingMusicSoundId;
  }
  /** Returns the path of a sound's file. The table may contain its extension. */
  static getUrl(soundId: SoundId): string {
    const { fileName = '' } = cfg.get_sound_db(soundId) ?? {};
    const pieces = fileName.split('.');
    // Cuts the extension only if the name has exactly one dot. `sound/town.mp3` becomes
    // `sound/town`, but `sound/v1.2/bell.mp3` has three pieces and stays whole. A missing row
    // gives an empty string, which `load` answers with null.
    return pieces.length === 2 ? pieces[0]! : fileName;
  }

  // ——— volume

  static getMusicVolmue(): number {
    return mgrSound.musicVolume;
  }
  static setMusicVomue(volume: number, bNoSave = false): void {
    // Zero is raised to `SILENT_VOLUME`, so the getter returns 0.00001 after a call with 0.
    mgrSound.musicVolume = clamp(volume, SILENT_VOLUME, 1);
    mgrSound.applyVolumes();
    if (!bNoSave) mgrSound.saveRecord();
  }
  static getEffectVolume(): number {
    return mgrSound.effectVolume;
  }
  static setEffectVolume(volume: number, bNoSave = false): void {
    mgrSound.effectVolume = clamp(volume, SILENT_VOLUME, 1);
    mgrSound.applyVolumes();
    if (!bNoSave) mgrSound.saveRecord();
  }
  /** Silences the game until `resumeSound` was called for every tag. */
  static pauseSound(tag: string): void {
    // Tags form a set, so the same tag given twice needs one `resumeSound`. With `hidden` and a
    // second tag held, releasing one keeps the game silent.
    mgrSound.pauseSoundTagDict.add(tag);
    mgrSound.applyVolumes();
  }
  static resumeSound(tag: string): void {
    mgrSound.pauseSoundTagDict.delete(tag);
    mgrSound.applyVolumes();
  }

  private static applyVolumes(): void {
    // Only volumes change here. No source is stopped, and the player's own settings stay as they
    // are for the moment when the last tag goes.
    const heard = mgrSound.pauseSoundTagDict.size === 0 ? 1 : 0;
    if (mgrSound._musicSource) mgrSound._musicSource.volume = mgrSound.musicVolume * heard;
    for (const sources of mgrSound._effectSources.values()) for (const source of sources) source.volume = mgrSound.effectVolume * heard;
  }

  // ——— sources

  private static load(id: SoundId, done: (clip: Clip | null) => void): void {
    const there = mgrSound.allAudioClips.get(id);
    const url = mgrSound.getUrl(id);
    // Calls back before `load` returns, both for a cached clip and for a sound without a file
    // name. Callers must be ready for either order.
    if (there || !url) {
      done(there ?? null);
      return;
    }
    game.mgrDirector.loadRes(url, ASSET.audio, (error, clip) => {
      if (error) console.warn(error.message);
      // Two loads of the same sound can be under way at once. Only the first to arrive is stored
      // and gets a reference, so the count isn't raised twice for one entry.
      if (clip && !mgrSound.allAudioClips.has(id)) mgrSound.allAudioClips.set(id, clip.addRef() as Clip);
      done(clip as Clip | null);
    });
  }

  private static newSource(): AudioSource {
    mgrSound._nodeRoot ??= engine.scene.addChild(new Node('sounds'));
    return mgrSound._nodeRoot.addComponent(AudioSource);
  }
  private static playMusic(clip: Clip): void {
    // One source serves all music, which is why `_stopMusic` has a single source to stop.
    mgrSound._musicSource ??= mgrSound.newSource();
    mgrSound._musicSource.clip = clip;
    mgrSound._musicSource.loop = true;
    // A new source hasn't been given its volume yet. This also keeps music silent that starts
    // while a pause tag is held.
    mgrSound.applyVolumes();
    mgrSound._musicSource.play();
  }
  private static playEffect(id: SoundId, clip: Clip, loop = false): AudioSource {
    const sources = mgrSound._effectSources.get(id) ?? [];
    mgrSound._effectSources.set(id, sources);
    // A source that is still playing isn't taken, so quick repeats overlap instead of cutting each
    // other off. A second bell during the first adds a source; one after both have ended uses the
    // first again.
    let source = sources.find((one) => !one.isPlaying);
    if (!source) sources.push((source = mgrSound.newSource()));
    // `loop` is set each time because an idle source may have been used by `playLoop` before.
    Object.assign(source, { clip, loop });
    mgrSound.applyVolumes();
    source.play();
    return source;
  }
}

declare module '../game' {
  interface Game {
    mgrSound: typeof mgrSound;
  }
}
