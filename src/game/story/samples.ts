import type { Samples } from '@/play/samples';

export default {
  views: {
    vStoryDialog: () => ({ storyId: 37_003 }),
    vStoryOption: () => ({ option: { content: '我力气大', bTask: true }, width: 344, fOnChosen: () => {} }),
    vChatDialog: () => ({ chatId: 120_002 }),
    vChatOption: () => ({ says: '还没吃', bAd: false, fOnChosen: () => {} }),
    vSeriesTaskReceiveDialog: () => ({ taskId: 206_001_010 }),
    vBlackDescDialog: () => ({ blackId: 1 }),
    vTalkLeftItem: () => ({ conversation: '到了没？', leftHeadIcon: 'portrait/NPCMother/face' }),
    vTalkRightItem: () => ({ bTransfer: true, repaymentNum: 300, rightHeadIcon: 'portrait/role/face' }),
  },
} satisfies Samples;
