/*
 * Lists all sounds and lets the tester play them and set both volumes. A choice in the list only
 * stores the id in `selectedSoundId`; the menu's buttons then play that sound or stop all sounds.
 * The sliders pass their position straight on to the sound manager.
 */
import { cfg } from '@/cfg';
import { SLIDE, type Slider } from '@/engine/slider';
import { DebugMenu } from '@/zvframework/debug/DebugMenu';
import { game } from '@/zvframework/game';
import type { SoundRow } from '@/zvframework/mgrDirector';
import type { SoundId } from '@/zvframework/sounds';
import { scene } from '@/zvframework/view/view';
import { zv } from '@/zvframework/zv';
import { ChoiceList } from '../ChoiceList';
import type prefab from './TestSound.prefab';

/** Lists all sounds and plays them. */
export class TestSound extends scene<typeof prefab>() {
  selectedSoundId: SoundId | null = null;

  override onResourceLoaded(): void {
    new ChoiceList<SoundRow>(this.layoutList, Object.values(cfg.get_sound_db_map()), {
      textOf: ({ id, type, name }) => zv.format('%d[%d]-%s', id, type, name),
      choose: ({ id }) => {
        this.selectedSoundId = id;
      },
      green: 0x00ff00,
      ground: 255,
    });
    const { mgrSound, mgrTip, mgrDirector } = game;
    this.link(this.sliderMusic, mgrSound.getMusicVolmue(), (volume) => mgrSound.setMusicVomue(volume));
    this.link(this.sliderEffect, mgrSound.getEffectVolume(), (volume) => mgrSound.setEffectVolume(volume));
    const play = () => {
      // Before the first choice the id is null, and a tip asks for one instead.
      if (this.selectedSoundId) mgrSound.play(this.selectedSoundId);
      else mgrTip.showMsgTip('请先选择一个声音');
    };
    const menu = new DebugMenu(
      [
        ['播放', play],
        ['停止', () => mgrSound.stopAll()],
      ],
      250,
      50,
      4,
    );
    menu.setPosition(-mgrDirector.width / 2 + 320, mgrDirector.height / 2 - 60);
    this.addChild(menu);
  }

  private link(slider: Slider, volume: number, slide: (volume: number) => void): void {
    // Set before the listener is attached, so that showing the stored volume can't count as a
    // change by the tester.
    slider.progress = volume;
    slider.node.on(SLIDE, slide, this);
  }
}
