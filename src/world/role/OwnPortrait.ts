import type { PortraitFace } from '#art/people/portraits';
import type { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';
import { dressAsRole, isAsHeCame } from './wardrobe';

/** How high a portrait is drawn, and how far below its upper edge the feet would stand. */
const [HEIGHT, FEET] = [230, 290] as const;

/** The player beside what is said: a picture in the clothes that he came in, or he himself in what he wears by now. */
export class OwnPortrait {
  private figure: Spine | null = null;

  constructor(private readonly sprite: Sprite) {
    sprite.node.on('color-changed', () => this.figure && Object.assign(this.figure, { color: sprite.node.color }));
  }

  show(face: PortraitFace): void {
    // Whatever the barber has done is painted into the pictures.
    if (isAsHeCame()) {
      this.showPicture(`portrait/${game.mgrGameRole.figure}/${face}`);
      return;
    }
    this.sprite.enabled = false;
    if (!this.figure) {
      const { height } = this.sprite.node;
      const scale = height / HEIGHT;
      this.figure = this.sprite.node.addChild(new Spine(`spine/${game.mgrGameRole.figure}Portrait`), -1);
      this.figure.scale = scale;
      dressAsRole(this.figure);
      // Towards whom he talks to.
      this.figure.scaleX = -scale;
      this.figure.y = height / 2 - FEET * scale;
      this.figure.color = this.sprite.node.color;
      // Both arms hang beside him, as still as in a picture.
      this.figure.play('idle');
      this.figure.setTimeScale(0);
    }
    this.figure.trySetAttachment('face', face);
  }
  /** In a frame, as a screen has him by its key in `game_role_dif_res_db`. */
  showFor(key: string): void {
    const path = game.mgrGameRole.getRoleRes(key) ?? '';
    const face = /^portrait\/\w+\/(\w+)$/.exec(path)?.[1];
    if (face) this.show(face as PortraitFace);
    else if (path) this.showPicture(path);
  }
  /** Somebody else, through whose eyes it is told. */
  showPicture(path: string): void {
    this.figure?.destroy();
    this.figure = null;
    this.sprite.enabled = true;
    show(this.sprite, path);
  }
}
