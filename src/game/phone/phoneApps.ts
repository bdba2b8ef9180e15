import { isSonsLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';

/** Ids of the apps in `phone_app_db`. */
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

/** Number of news in the new district; 0 before its app is installed. */
export const streetNews = (): number => (game.mgrMapEvent.isAppUnlocked() ? game.mgrMapEvent.getRedPointCount() : 0);

export interface PhoneApp {
  id: number;
  /** Whether the app is shown. Apps without this function are always shown. */
  isShown?(): boolean;
  /** Number of news, shown on a red badge. */
  count?(): number;
  /** Whether the app has a dialog of its own, which replaces the phone. */
  bDialog?: true;
}

/** Number of news from the workers on the building site. */
const workerNews = (): number => game.mgrContracter.getMessageAmount() + (game.mgrContracter.isHaveNotReadWorkerLife() ? 1 : 0);

/** The apps in the order of the screen. */
export const phoneApps: readonly PhoneApp[] = [
  { id: E_PHONE_APP.GPT },
  { id: E_PHONE_APP.wechat, count: () => game.mgrPlot.getMessageAmount() },
  { id: E_PHONE_APP.zeLian, isShown: isSonsLife, count: () => Number(game.mgrLove.haveLoveTip()), bDialog: true },
  { id: E_PHONE_APP.setting, isShown: () => game.mgrPhone.isUseNewPhone() },
  { id: E_PHONE_APP.news },
  { id: E_PHONE_APP.meituan },
  { id: E_PHONE_APP.delivery },
  {
    id: E_PHONE_APP.taobao,
    isShown: () => game.mgrStall.isAppOpen(),
    count: () => Number(game.mgrStall.isNeedTipLimitGoods()),
    bDialog: true,
  },
  { id: E_PHONE_APP.worker, isShown: () => game.mgrContracter.isUnlockWorkerCircle(), count: workerNews },
  { id: E_PHONE_APP.DiDi, isShown: () => game.mgrDiDi.isDiDiUnlocked() },
  { id: E_PHONE_APP.fund, isShown: () => game.mgrBank.isFundUnlocked() },
  {
    id: E_PHONE_APP.houseMoving,
    isShown: () => game.mgrHouseMoving.isHouseMovingUnlocked(),
    count: () => Number(game.mgrHouseMoving.isShowTaskTip()),
  },
  { id: E_PHONE_APP.security, isShown: () => game.mgrSecurityGuard.isUnlocked() },
  { id: E_PHONE_APP.invest, isShown: () => game.mgrInvest.isUnlocked() },
  { id: E_PHONE_APP.qiandu, isShown: () => game.mgrPhone.isQianduUnlocked() },
  { id: E_PHONE_APP.mapEvent, isShown: () => game.mgrMapEvent.isAppUnlocked(), count: streetNews },
  { id: E_PHONE_APP.tiaole, isShown: () => game.mgrLiveStreaming.isAppUnlocked(), count: () => game.mgrLiveStreaming.getWaitingAmount() },
];
export const phoneApp = (id: number): PhoneApp => phoneApps.find((app) => app.id === id)!;
