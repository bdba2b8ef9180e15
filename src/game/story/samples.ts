/*
 * Supplies sample properties for story views, and one scene that brings the running game into a
 * certain state. Each entry under `views` is a function, so a caller gets a fresh object for every
 * use, and `satisfies` checks the entries against Samples without widening their own types.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

/** The driver who has bought the sister's hair clip waits under the clock tower, beside two children. */
async function vanUnderClock(): Promise<void> {
  await prepareScene('town2');
  // The task is unlocked after the awaited scene, so that it lands in the town that prepareScene
  // has set up.
  game.mgrPlot.unlockNewTaskId(206_207_090);
  // Without a controller instance the move is skipped silently, while the task stays unlocked.
  GameController.ins?.transmitToFunc('BuildingZhongLou');
}

export default {
  scenes: { vanUnderClock },
  views: {
    vStoryDialog: () => ({ storyId: 37_003 }),
    vSoFar: () => ({
      tell: () => [
        '你带着弟弟小满离开婶婶家，在永兴自己过。',
        '婶婶的账还清了。爸妈的老屋，你想买回来。',
        '近来的饭碗：外卖骑手、带队搬砖。',
        '眼下：手里攒到 13876/24000 元',
        '老屋的屋顶还差4124块，等到第81天，今天再攒375块',
        '有人也想买老屋，拿去盖猪圈。',
        '攒到18000块，屋顶就是你们的。他等到第81天，再晚就搬走院里的竹梯',
      ],
    }),
    vStoryOption: () => ({ option: { content: '我力气大', bTask: true }, width: 344, fOnChosen: () => {} }),
    vChatDialog: () => ({ chatId: 120_002 }),
    vChatOption: () => ({ says: '还没吃', bAd: false, fOnChosen: () => {} }),
    vSeriesTaskReceiveDialog: () => ({ taskId: 206_001_010 }),
    vBlackDescDialog: () => ({ blackId: 1 }),
    vTalkLeftItem: () => ({ conversation: '到了没？', leftHeadIcon: 'portrait/NPCMother/face' }),
    vTalkRightItem: () => ({ bTransfer: true, repaymentNum: 300, rightHeadIcon: 'portrait/role/face' }),
  },
} satisfies Samples;
