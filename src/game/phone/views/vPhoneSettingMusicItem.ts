import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vPhoneSettingMusicItem.prefab';

/** A piece of music to choose for the town. */
export class vPhoneSettingMusicItem extends view<typeof prefab, { id: number; fOnClick(id: number): void }>() {
  @requireResourceLoaded
  fillData(musicId: number, bCur: boolean): void {
    this.context.id = musicId;
    const { name } = cfg.get_phone_music_db(musicId)!;
    this.labelNameCur.string = name;
    this.labelNameNotCur.string = name;
    this.nodeCur.active = bCur;
    this.nodeNotCur.active = !bCur;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick(this.context.id);
  }
}
