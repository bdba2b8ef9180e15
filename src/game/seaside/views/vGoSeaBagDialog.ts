import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGoSeaBagDialog.prefab';
import type { Catch, vGoSeaBagItem } from './vGoSeaBagItem';

const KILO = 10;
const ROW = 4;
const HIGHEST = 280;

/** The bucket, with what the player has caught on this outing. */
export class vGoSeaBagDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrGoSea } = game;
    const caught = mgrGoSea.getCatchedCreatureArr();
    const amount = mgrGoSea.getCatchedCreatureAmount();
    this.nodeEmpty.active = amount === 0;
    // The list is high enough for one row of creatures or for two. More creatures scroll.
    const height = caught.length > ROW ? HIGHEST : HIGHEST / 2;
    this.nodeList.setContentSize(this.nodeList.width, height);
    this.nodeCatch.setContentSize(this.nodeCatch.width, height);
    this.nodeList.setCells<Catch, vGoSeaBagItem>('vGoSeaBagItem', (item, entry) => item.fillData(entry)).setDatas(caught);
    if (amount === 0) this.keeper.say('轻得很。海水不算。', 'sad');
    else this.keeper.say(`${amount}只？我看有${amount + KILO}斤！`, 'happy');
  }
}
