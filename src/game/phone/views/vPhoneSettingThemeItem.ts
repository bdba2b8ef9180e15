import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vPhoneSettingThemeItem.prefab';

/** A theme of the phone to choose. */
export class vPhoneSettingThemeItem extends view<typeof prefab, { id: number; fOnClick(id: number): void }>() {
  @requireResourceLoaded
  fillData(themeId: number, bCur: boolean): void {
    this.context.id = themeId;
    show(this.spriteIcon, cfg.get_phone_theme_db(themeId)!.settingIcon);
    this.nodeCur.active = bCur;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick(this.context.id);
  }
}
