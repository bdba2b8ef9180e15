/*
 * Turns an event of the farm into a picture and a sentence.
 */
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { PIG_EVENT_TYPE } from '../codes';
import type { PigEvent } from '../record';
import type prefab from './vPigBaseInfoItem.prefab';

/**
 * Only the sentence for a birth uses the count, and it names one more as well: with 3 piglets the
 * second number is 4.
 */
const words: Record<number, (name: string, count: number) => string> = {
  [PIG_EVENT_TYPE.dead]: (name) => `${name}睡着了，没再醒。橡树替它站了一会儿。`,
  [PIG_EVENT_TYPE.buyPig]: (name) => `${name}搬来了，第一件事是找食槽。`,
  [PIG_EVENT_TYPE.bornChild]: (name, count) => `${name}生了${count}头，村长数出了${count + 1}头。`,
  [PIG_EVENT_TYPE.leaveNoHouse]: (name) => `${name}没有床，夜里自己走了。`,
  [PIG_EVENT_TYPE.leaveHungry]: (name) => `${name}带着空碗走了，留了一个脚印。`,
};

/** An event on the farm. */
export class vPigBaseInfoItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ type, params: [pigId = 0, count = 0] }: PigEvent): void {
    // For an unknown kind the icon isn't touched and the sentence uses a general word for the
    // name. An unknown type of event gives an empty label.
    const row = game.mgrPig.getPigDbData(pigId);
    if (row) this.spriteIcon.loadSpriteFrameAdaptDouble(row.headIcon);
    this.labelWords.string = words[type]?.(row?.name ?? '猪', count) ?? '';
  }
}
