import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import { broughtBy } from '../broughtBy';
import type prefab from './vPlateTitleDialog.prefab';

/** Announces a new title, with the words of 苗姐, the job agent, who eats here. */
export class vPlateTitleDialog extends dialog<typeof prefab, { title: number }>() {
  override onResourceLoaded(): void {
    const { name, word } = cfg.get_plate_titlte_db(this.context.title)!;
    const { news, more } = broughtBy(this.context.title);
    game.mgrSound.play(SOUND.levelUp);
    CustomTween.rotateForever(this.spriteLight.node);
    this.spriteRole.loadSpriteFrame(game.mgrGameRole.getRoleRes('plateWaiter') ?? '');
    this.keeper.say(word, 'happy');
    this.labelName.string = name;
    this.labelNews.string = news.join('\n');
    this.labelNews.node.active = news.length > 0;
    this.labelMore.string = more.join('\n');
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
