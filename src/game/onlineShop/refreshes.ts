import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';

/** A page whose goods can be changed: for free after a while, or earlier with a video. */
export interface Refresh {
  page: number;
  button: string;
  mark: string;
  label: string;
  video: string;
  /** Game seconds until the change is free. */
  left(): number;
  run(): void;
}

/** Changes the goods and gives experience for it. */
const counted = (change: () => void) => (): void => {
  change();
  game.mgrStall.addStallBuyExp(1);
};

export const refreshes: readonly Refresh[] = [
  {
    page: 1,
    button: 'buttonTaobaoRefreshNormal',
    mark: 'spriteAdChange1',
    label: 'labelRefreshNormal',
    video: AD_EVENT_DB_ID.kvideo_taobao_change,
    left: () => game.mgrStall.getNormalRefreshLeftTime(),
    run: counted(() => game.mgrStall.refreshAllNormalGoods()),
  },
  {
    page: 2,
    button: 'buttonTaobaoRefreshSenior',
    mark: 'spriteAdChange2',
    label: 'labelRefreshSenior',
    video: AD_EVENT_DB_ID.kvideo_taobao_change2,
    left: () => game.mgrStall.getSeniorRefreshLeftTime(),
    run: counted(() => game.mgrStall.refreshAllSeniorGoods()),
  },
  {
    page: 4,
    button: 'buttonTaobaoRefreshBlind',
    mark: 'spriteAdChange3',
    label: 'labelRefreshBlind',
    video: AD_EVENT_DB_ID.kvideo_taobao_change3,
    left: () => game.mgrStall.getBlindRefreshLeftTime(),
    run: () => game.mgrStall.refreshAllBlindGoods(),
  },
];
