import { cfg } from '@/cfg';
import { phoneAppView } from '@/kit/phoneApp';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type prefab from './vPhoneSetting.prefab';
import { vPhoneSettingMusicItem } from './vPhoneSettingMusicItem';
import { vPhoneSettingThemeItem } from './vPhoneSettingThemeItem';

/** The settings of the phone: its theme and the town's music. */
export class vPhoneSetting extends phoneAppView<typeof prefab>() {
  private themes: vPhoneSettingThemeItem[] = [];
  private musics: vPhoneSettingMusicItem[] = [];

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.themes = Object.keys(cfg.get_phone_theme_db_map()).map((id) => {
      const item = new vPhoneSettingThemeItem({ id: Number(id), fOnClick: (chosen) => this.chooseTheme(chosen) });
      return this.nodeThemes.addChild(item).setContentSize(86, 130);
    });
    this.musics = Object.keys(cfg.get_phone_music_db_map()).map((id) => {
      const item = new vPhoneSettingMusicItem({ id: Number(id), fOnClick: (chosen) => this.chooseMusic(chosen) });
      return this.nodeMusics.addChild(item).setContentSize(280, 46);
    });
    this.refresh();
  }
  private refresh(): void {
    for (const item of this.themes) item.fillData(item.context.id, item.context.id === game.mgrPhone.getCurThemeId());
    for (const item of this.musics) item.fillData(item.context.id, item.context.id === game.mgrPhone.getCurMusicId());
  }
  private chooseTheme(id: number): void {
    game.mgrPhone.setCurThemeId(id);
    MsgHandler.sendMsg('MSG_PHONE_THEME_CHANGED');
    this.refresh();
  }
  private chooseMusic(id: number): void {
    game.mgrPhone.setCurMusicId(id);
    game.mgrPhone.playCurMusic();
    this.refresh();
  }
}
