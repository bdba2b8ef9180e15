import { game } from '@/zvframework/game';

/** The apps, by their rows in `phone_app_db`. */
export const E_PHONE_APP = {
  GPT: 1,
  wechat: 2,
  zeLian: 3,
  setting: 4,
  news: 5,
  meituan: 6,
  delivery: 7,
  taobao: 8,
  worker: 9,
  DiDi: 10,
  fund: 11,
  houseMoving: 12,
  security: 13,
  invest: 14,
  qiandu: 15,
  mapEvent: 16,
  tiaole: 17,
} as const;

/** Of the new district, for who has something there. */
export const streetNews = (): number => (game.mgrMapEvent.isAppUnlocked() ? game.mgrMapEvent.getRedPointCount() : 0);

export interface PhoneApp {
  id: number;
  /** Left out, it is always there. */
  isShown?(): boolean;
  /** For its red disc. */
  count?(): number;
  /** Opens a dialog of its own in place of the phone. */
  bDialog?: true;
}

/** Of the men on the building site. */
export const workerNews = (): number => game.mgrContracter.getMessageAmount() + (game.mgrContracter.isHaveNotReadWorkerLife() ? 1 : 0);

/** In the order of the screen. */
export const phoneApps: readonly PhoneApp[] = [
  { id: E_PHONE_APP.GPT },
  { id: E_PHONE_APP.wechat, count: () => game.mgrPlot.getMessageAmount() },
  { id: E_PHONE_APP.zeLian, isShown: () => game.mgrGameRole.gameRoleId === 1, bDialog: true },
  { id: E_PHONE_APP.setting, isShown: () => game.mgrPhone.isUseNewPhone() },
  { id: E_PHONE_APP.news },
  { id: E_PHONE_APP.meituan },
  { id: E_PHONE_APP.delivery },
  {
    id: E_PHONE_APP.taobao,
    isShown: () => game.mgrStall.isAppOpen(),
    count: () => (game.mgrStall.isNeedTipLimitGoods() ? 1 : 0),
    bDialog: true,
  },
  { id: E_PHONE_APP.worker, isShown: () => game.mgrContracter.isUnlockWorkerCircle(), count: workerNews },
  { id: E_PHONE_APP.DiDi, isShown: () => game.mgrDiDi.isDiDiUnlocked() },
  { id: E_PHONE_APP.fund, isShown: () => game.mgrBank.isFundUnlocked() },
  { id: E_PHONE_APP.houseMoving, isShown: () => game.mgrHouseMoving.isHouseMovingUnlocked() },
  { id: E_PHONE_APP.security, isShown: () => game.mgrSecurityGuard.isUnlocked() },
  { id: E_PHONE_APP.invest, isShown: () => game.mgrInvest.isUnlocked() },
  { id: E_PHONE_APP.qiandu, isShown: () => game.mgrPhone.isQianduUnlocked() },
  { id: E_PHONE_APP.mapEvent, isShown: () => game.mgrMapEvent.isAppUnlocked(), count: streetNews },
  { id: E_PHONE_APP.tiaole, isShown: () => game.mgrLiveStreaming.isAppUnlocked(), count: () => game.mgrLiveStreaming.getWaitingAmount() },
];
export const phoneApp = (id: number): PhoneApp => phoneApps.find((app) => app.id === id)!;
