import { cfg } from '@/cfg';
import { ASSET } from '@/engine/assets';
import type { VerbsOf } from '@/game/options/verbs';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { SOUND, type SoundId } from '@/zvframework/sounds';
import { listOf } from '@/zvframework/tools/shape';
import { E_PHONE_APP, type PhoneApp, phoneApps } from './phoneApps';
import { phoneClock } from './phoneClock';
import type { PhoneThemeRow } from './rows';

export type PhoneNotice = 'message' | 'taobao' | 'houseMoving' | 'zeLian';
/** Notices on the phone's button with the apps that they stand for, the most urgent first. */
const notices: readonly [PhoneNotice, ...apps: number[]][] = [
  ['message', E_PHONE_APP.wechat, E_PHONE_APP.worker, E_PHONE_APP.mapEvent],
  ['taobao', E_PHONE_APP.taobao],
  ['houseMoving', E_PHONE_APP.houseMoving],
  ['zeLian', E_PHONE_APP.zeLian],
];

interface PhoneRecord {
  /** `chat_db` ids of calls and chats that wait for the player, oldest first. */
  chatTipIds: number[];
  /** Theme of the phone; 0 for the first in its table. */
  themeId: number;
  musicId: number;
  /** Whether the encyclopedia is installed. */
  bQiandu: boolean;
}

/** The player's phone: its look, its music, and waiting talks. */
export class mgrPhone extends GameManager {
  static override readonly RECORD_KEY = 'mgrPhone';
  private static record: PhoneRecord;
  /** Number of news in each app when the player last looked at the phone. */
  private static seen: Record<number, number> = {};
  private static seenOn = 0;

  static readonly verbs: VerbsOf<'phone.installQiandu'> = {
    'phone.installQiandu': {
      run: () => {
        mgrPhone.unlockQiandu();
        game.mgrDirector.openDialog('vPhoneDialog', { bLoadingQianDu: true });
      },
    },
  };

  static override onLoad(): void {
    mgrPhone.seen = {};
    mgrPhone.seenOn = 0;
    mgrPhone.loadRecord();
  }
  static loadRecord(): void {
    mgrPhone.record = mgrPhone.read<PhoneRecord>({ chatTipIds: listOf(0), themeId: 0, musicId: 0, bQiandu: false });
  }
  static saveRecord(): void {
    mgrPhone.save(mgrPhone.record);
  }

  /** Loads the phone in advance, so that it opens at once. */
  static preload(): void {
    const views = ['dialog/vPhoneDialog', 'dialog/vMobileDialog', 'node/vPhoneBtn', 'node/vPhoneMessageCard'];
    game.mgrDirector.preloadRess(
      views.map((view) => ({ path: `view/${view}`, assetType: ASSET.prefab })),
      () => {},
    );
  }
  static isUseNewPhone(): boolean {
    return game.mgrBag.getItemAmount(ItemConst.ITEM_ID_NEW_PHONE) > 0;
  }

  /** Opens the phone with an app. Returns `true`, because `atHand` of a place for tasks expects it. */
  static openApp(which: { appViewName: string } | { bShowDelivery: true }): true {
    game.mgrDirector.openDialog('vPhoneDialog', which as object);
    return true;
  }

  // ——— waiting talks

  static addChatTip(chatId: number): void {
    mgrPhone.record.chatTipIds.push(chatId);
    mgrPhone.saveRecord();
  }
  /** Takes the oldest talk out of the queue. */
  static getTipChatId(): number | undefined {
    const chatId = mgrPhone.record.chatTipIds.shift();
    if (chatId !== undefined) mgrPhone.saveRecord();
    return chatId;
  }
  /**
   * Lets the phone ring; the talk begins when the player has taken the call. People who live with the player don't call from the same room:
   * `inPerson` of `content/goods/inPerson.ts` lets them say it there.
   * @piece stories
   */
  static takeCall(chatId: number | null | undefined, callback?: () => void): void {
    if (chatId && game.mgrStory.canBeSaid(chatId) && game.mgrNight.isWithFamily()) {
      game.mgrStory.sayInPerson(chatId, () => callback?.());
      return;
    }
    const talk = () => game.mgrStory.playChat(chatId, callback, true);
    if (chatId) game.GameProxy.openMobileDialog(talk, chatId);
    else talk();
  }
  static isHaveWeChat(npcId: number): boolean {
    return game.mgrPlot.getNpcInfo(npcId)?.bUnlocked ?? false;
  }
  /** Whether there are unread messages. */
  static isHaveChatTip(): boolean {
    return game.mgrPlot.getMessageAmount() > 0;
  }

  /** Returns the notice for the phone's button: the first news that the player hasn't seen yet, or null. The apps show their own numbers. */
  static getNotice(): PhoneNotice | null {
    const bNoMessages = game.mgrGameTimer.isInChallenge();
    mgrPhone.beginMorning();
    const isNew = ({ id, isShown, count }: PhoneApp): boolean => {
      const news = (isShown?.() ?? true) ? (count?.() ?? 0) : 0;
      // Lowers the number of seen news when the player has read some: otherwise the next news would go unnoticed.
      mgrPhone.seen[id] = Math.min(mgrPhone.seen[id] ?? 0, news);
      return news > mgrPhone.seen[id];
    };
    const fresh = phoneApps.filter(isNew).map(({ id }) => id);
    const [notice = null] = notices.find(([which, ...apps]) => !(which === 'message' && bNoMessages) && apps.some((id) => fresh.includes(id))) ?? [];
    return notice;
  }
  /** Lets the button tell once more, each day, of the messages that still wait. */
  private static beginMorning(): void {
    const today = game.mgrGameTimer.getCurDayIndex();
    if (mgrPhone.seenOn !== today) delete mgrPhone.seen[E_PHONE_APP.wechat];
    mgrPhone.seenOn = today;
  }
  /** Called while the player sees the apps: all news count as seen, except questions of today that still wait for an answer. */
  static look(): void {
    mgrPhone.beginMorning();
    for (const { id, count } of phoneApps) mgrPhone.seen[id] = (count?.() ?? 0) - (id === E_PHONE_APP.wechat ? game.mgrPlot.countAskedToday() : 0);
  }

  // ——— look and music

  static getClock(): ReturnType<typeof phoneClock> {
    return phoneClock();
  }

  static getCurThemeId(): number {
    return mgrPhone.record.themeId || Number(Object.keys(cfg.get_phone_theme_db_map())[0]);
  }
  static setCurThemeId(id: number): void {
    mgrPhone.record.themeId = id;
    mgrPhone.saveRecord();
  }
  static getCurTheme(): PhoneThemeRow {
    return cfg.get_phone_theme_db(mgrPhone.getCurThemeId())!;
  }
  static getCurMusicId(): number {
    return mgrPhone.record.musicId || Number(Object.keys(cfg.get_phone_music_db_map())[0]);
  }
  static setCurMusicId(id: number): void {
    mgrPhone.record.musicId = id;
    mgrPhone.saveRecord();
  }
  static getCurMusicSoundId(): SoundId {
    return cfg.get_phone_music_db(mgrPhone.getCurMusicId())?.musicId ?? SOUND.townMusic;
  }
  /** Plays the town's music. Called after other music has ended. */
  static playCurMusic(): void {
    game.mgrSound.play(mgrPhone.getCurMusicSoundId());
  }

  // ——— encyclopedia

  static isQianduUnlocked(): boolean {
    return mgrPhone.record.bQiandu;
  }
  static unlockQiandu(): void {
    mgrPhone.record.bQiandu = true;
    mgrPhone.saveRecord();
  }

  /** Does nothing: the wallet shows the money in the bag. */
  static addMoneyToZhiFuBao(_amount: number): void {}
}

declare module '@/game/options/rows' {
  interface Verbs {
    'phone.installQiandu': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrPhone: typeof mgrPhone;
  }
}
