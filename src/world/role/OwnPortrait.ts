import type { PortraitFace } from '#art/people/portraits';
import type { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';
import { dressAsRole, isInFirstClothes } from './wardrobe';

/** `HEIGHT`: height of a portrait. `FEET`: how far below its upper edge the feet would stand. */
const [HEIGHT, FEET] = [230, 290] as const;

/** The player's picture in a talk: a drawn portrait in the first clothes, or the figure itself in its present ones. */
export class OwnPortrait {
  private figure: Spine | null = null;

  constructor(private readonly sprite: Sprite) {
    sprite.node.on('color-changed', () => this.figure && Object.assign(this.figure, { color: sprite.node.color }));
  }

  show(face: PortraitFace): void {
    // A new haircut needs no figure, because it is painted into the portraits.
    if (isInFirstClothes()) {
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
      // Looks at the person the player talks to.
      this.figure.scaleX = -scale;
      this.figure.y = height / 2 - FEET * scale;
      this.figure.color = this.sprite.node.color;
      // Stands as still as a picture, with both arms down.
      this.figure.play('idle');
      this.figure.setTimeScale(0);
    }
    this.figure.trySetAttachment('face', face);
  }
  /** Shows the player in the portrait frame of a screen. `key`: the row for this screen in `game_role_dif_res_db`. */
  showFor(key: string): void {
    const path = game.mgrGameRole.getRoleRes(key) ?? '';
    const face = /^portrait\/\w+\/(\w+)$/.exec(path)?.[1];
    if (face) this.show(face as PortraitFace);
    else if (path) this.showPicture(path);
  }
  /** Shows the picture of another person, who tells the story. */
  showPicture(path: string): void {
    this.figure?.destroy();
    this.figure = null;
    this.sprite.enabled = true;
    show(this.sprite, path);
  }
}
