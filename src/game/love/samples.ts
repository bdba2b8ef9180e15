import { cfg } from '@/cfg';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import type { vPhoneDialog } from '../phone/views/vPhoneDialog';
import { LOVER_NPC_ID } from './LOVER_NPC_ID';
import type { CycleInfo } from './rows';
import type { vChatCycleItem } from './views/vChatCycleItem';

const GARLAND = 5010;

/** The town some days later, with all three heroines at this stage. */
async function later(stage: number): Promise<void> {
  await prepareScene('town');
  game.mgrGameTimer.setDayAndTime(20, 16 * 3600);
  game.mgrPlot.isSeriesTaskCanStart = () => false;
  for (const npcId of Object.values(LOVER_NPC_ID)) game.mgrLove._debugSetLoveStage(npcId, stage);
}

/** Begins an outing for a meal with a heroine. */
const treats = (npcId: number) => () => game.mgrLove.startTreat(npcId);

export default {
  views: {
    vRestaurantDateDialog: () => ({ restaurantId: 1 }),
    vRestaurantDate2Dialog: () => ({ restaurantId: 2 }),
    vRestaurantDate3Dialog: () => ({ restaurantId: 3 }),
    vRestaurantDate4Dialog: () => ({ restaurantId: 4 }),
    vRestaurantParentDateDialog: () => ({ restaurantId: 1 }),
    vLoveMarryDialog: () => ({ loverId: LOVER_NPC_ID.GuDaVuz }),
    vLoveMarryTakePhotoDialog: () => ({ loverId: LOVER_NPC_ID.GuDaVuz }),
    vLoversQuarrelDialog: () => ({ stageId: 3 }),
    vLoveEngagementTipDialog: () => ({ npcId: LOVER_NPC_ID.GuDaVuz }),
    vLoveBlankDescDialog: () => ({ id: LOVER_NPC_ID.GuDaVuz }),
    vLoveDiaryDialog: () => ({ bGuyuyan: true }),
    vZelianMarryListDialog: () => ({ npcId: LOVER_NPC_ID.GuDaVuz }),
    vZelianPage2: () => ({ npcId: LOVER_NPC_ID.TingEr }),
  },
  fills: {
    vRestaurantDateDialog: treats(LOVER_NPC_ID.TingEr),
    vRestaurantDate2Dialog: treats(LOVER_NPC_ID.QiaoQiYue),
    vRestaurantDate3Dialog: treats(LOVER_NPC_ID.GuDaVuz),
    vRestaurantDate4Dialog: treats(LOVER_NPC_ID.GuDaVuz),
    vRestaurantParentDateDialog: () => game.mgrLove._debugSetLoveStage(LOVER_NPC_ID.TingEr, 5),
  },
  scenes: {
    /** Two heroines are known, and one of them is the player's choice. */
    threeCards: async () => {
      await later(3);
      game.mgrLove._debugSetLoveStage(LOVER_NPC_ID.TingEr, 1);
      game.mgrLove.setHeartGirlNpcId(LOVER_NPC_ID.QiaoQiYue);
      game.mgrGameTimer.setDayAndTime(45, 20.25 * 3600);
      game.mgrDirector.openDialog('vZeLianDialog');
    },
    /** The proposal. */
    forLife: async () => {
      await later(6);
      game.mgrDirector.openDialog('vZeLianDialog');
    },
    /** 雨烟 runs up to the player after work. */
    brickDrink: async () => {
      await later(1);
      game.mgrMoveBrick.canBrickDrink = () => true;
      for (const npcId of [LOVER_NPC_ID.QiaoQiYue, LOVER_NPC_ID.TingEr]) game.mgrLove.disappear(npcId);
    },
    /** 婷儿 with flowers in her hair, during an outing. */
    outToEat: async () => {
      await prepareScene('townEvening');
      const { TingEr } = LOVER_NPC_ID;
      game.mgrPlot.isSeriesTaskCanStart = () => false;
      game.mgrLove._debugSetLoveStage(TingEr, 3);
      game.mgrBag.addItemAmount(GARLAND, 1, '');
      game.mgrLove.sendNpcGift(TingEr, GARLAND);
      game.mgrLove.startTreat(TingEr);
    },
    /** Posts of 雨烟. */
    friendsPosts: async () => {
      await later(5);
      const { GuDaVuz } = LOVER_NPC_ID;
      const posts = game.mgrLove.getCycleInfos(GuDaVuz);
      for (const [i, cycleId] of [1801, 1804, 1805].entries())
        posts.push({
          cycleId,
          time: 1_674_000_000 + 90_000 * i,
          bNew: true,
          likeAmount: 7 + i,
          bLiked: i === 0,
          commentIndex: i - 1,
          answerCommentTime: 1,
        });
      game.mgrPlot.resumeOneChat(30, GuDaVuz);
      const phone = game.mgrDirector.openDialog('vPhoneDialog', { appViewName: 'vPhoneWeChat' } as object) as vPhoneDialog;
      phone.waitLoadingFinished(() => phone.openTalk(GuDaVuz));
    },
    /** A post with a comment. */
    friendsPost: async () => {
      await prepareScene('town');
      const item = game.mgrDirector.createView('vChatCycleItem') as vChatCycleItem;
      game.mgrDirector.getUIRoot().addChild(item);
      const post: CycleInfo = {
        cycleId: 1804,
        time: 1_672_700_000,
        bNew: false,
        likeAmount: 12,
        bLiked: false,
        commentIndex: 0,
        answerCommentTime: 0,
      };
      item.fillData(18, post, () => {});
    },
  },
  cells: {
    vRestaurantDateMenu: () => [Number(Object.keys(cfg.get_love_restaurant_menu_db_map())[0]), true, () => {}],
  },
} satisfies Samples;
