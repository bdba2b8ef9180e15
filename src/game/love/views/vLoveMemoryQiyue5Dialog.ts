import { LOVER_NPC_ID } from '../LOVER_NPC_ID';
import { LastThoughts } from '../scenes/thoughts';

/** 七月's last thoughts, above the clouds. */
export class vLoveMemoryQiyue5Dialog extends LastThoughts {
  override bFullScreen = false;
  protected readonly her = 'nodeQiyue';
  protected readonly figure = 'NPCqiaoqiyue';
  protected readonly words = [
    '......',
    '别了，我的爱人，我所熟悉的一切。',
    '我多么希望这一切都是一场梦，醒来后一切都恢复如初。',
    '但我知道，现实不会如此简单。我得担负属于我的责任',
    '虽然这对你来说并不公平，但我也只能在心里说无数次抱歉',
    '飞机越飞越高，我看着窗外的景色一点点变得模糊。',
    '我会铭记我们在一起的点点滴滴，每一个微笑，每一次拥抱。',
    '这些回忆将成为我力量的源泉，支撑我度过即将到来的挑战。',
    '我多希望我们真的能再相见.....我....',
    '我是如此的爱你。',
  ];
  protected readonly end = {
    blackId: 10,
    npcId: LOVER_NPC_ID.QiaoQiYue,
    event: 'MSG_FINISH_QIYUE_DIARY_MEMORY',
    view: 'vLoveQiyueZeLianDisappearDialog',
  } as const;
}
