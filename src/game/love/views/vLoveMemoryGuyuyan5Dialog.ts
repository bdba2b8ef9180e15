import { LOVER_NPC_ID } from '../LOVER_NPC_ID';
import { LastThoughts } from '../scenes/thoughts';

/** 雨烟's last thoughts on the road to her home. */
export class vLoveMemoryGuyuyan5Dialog extends LastThoughts {
  protected readonly her = 'nodeGuyuyan';
  protected readonly figure = 'NPCGuDaVuz';
  protected readonly words = [
    '......',
    '我知道他是担心我，但是我不能让他为我承担我的责任',
    '我的家乡，那个曾经充满欢声笑语的地方，如今却是一片汪洋。',
    '我的亲人和朋友们都在那里，他们现在怎么样了？',
    '是否安全？是否已经得到了足够的帮助？',
    '我希望能尽我所能，哪怕只是一点点力量也好。',
    '我的故乡需要我的帮助，我要去做我能够做到的事',
    '我知道，无论发生什么，他都会在这里等我。',
    '我也知道，无论未来怎样，我们都会手牵手，一起面对所有的困难。',
  ];
  protected readonly end = {
    blackId: 2,
    npcId: LOVER_NPC_ID.GuDaVuz,
    event: 'MSG_FINISH_GUYUYAN_DIARY_MEMORY',
    view: 'vLoveGuyuyanZeLianDisappearDialog',
  } as const;
}
