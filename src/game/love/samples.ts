import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import type { CycleInfo } from './rows';
import type { vChatCycleItem } from './views/vChatCycleItem';

export default {
  scenes: {
    /** A picture that somebody has shown to her friends, and what was said about it. */
    friendsPost: async () => {
      await prepareScene('town');
      const row = {
        id: 1,
        content: '今天下雨，伞借出去三把，回来四把。',
        picture: 'icon/umbrella',
        comment: [['多的那把是谁的？', '一个不肯说名字的好人。']],
      };
      game.mgrGameRole.allCfg!.love_friend_cycle_show_db = { 1: row };
      const item = game.mgrDirector.createView('vChatCycleItem') as vChatCycleItem;
      game.mgrDirector.getUIRoot().addChild(item);
      const post: CycleInfo = { cycleId: 1, time: 1_672_700_000, bNew: false, likeAmount: 12, bLiked: false, commentIndex: 0, answerCommentTime: 0 };
      item.fillData(18, post, () => {});
    },
  },
} satisfies Samples;
