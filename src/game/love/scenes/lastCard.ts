/*
 * Plays a short scene that needs no input: one card is filled from the table, flickers, fades out,
 * and the next view follows. Building the scene fills the card and starts the script, which then
 * keeps the time by yielding each wait and fade in turn. Subclasses supply just the id, the text
 * and the next view.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { area, bubble, group, image, picture, say, text } from '@/kit/words';
import { playlet, type Script } from '@/world/playlet/Playlet';
import { stage } from '@/world/playlet/playletStage';
import type { ViewName } from '@/zvframework/view/view';

const CARD = { width: 262, height: 316 } as const;

/** The app 择恋 with a single card. */
export const lastCard = stage({ ground: 'game/memory/street' }, [
  picture('game/love/phone', { x: 0, y: -43 }),
  say('择恋', 'heading', { color: color.white, x: -380, y: 148 }),
  group('nodeLeft', area({}, [text('labelLeft', 'title', { x: 0, y: 0, width: 460, textAlign: 'center' })]), { x: 0, y: -70, hidden: true }),
  group(
    'nodeCard',
    area(CARD, [
      bubble('card', [], { ...CARD, x: 0, y: 0 }),
      image('spriteCard', { width: 240, height: 140 }, { x: 0, y: 77 }),
      text('labelName', 'name', { x: 0, y: -20 }),
      text('labelIntroduce', 'label', { width: 230, height: 96, textAlign: 'left', x: 0, y: -90 }),
    ]),
    { x: 0, y: -70 },
  ),
]);

/** The scene in which the card of a heroine who has left fades away. */
export abstract class LastCard extends playlet<typeof lastCard>() {
  protected abstract readonly npcId: number;
  /** The text that stays in place of the card. */
  protected abstract readonly left: string;
  /** The next scene. */
  protected abstract readonly view: ViewName;

  protected override buildUi(): void {
    // An id without a row gives empty strings for the picture and the texts, and the script still
    // starts.
    const row = cfg.get_choose_love_app_npc_db(this.npcId);
    show(this.spriteCard, row?.cardIcon ?? '');
    this.labelName.string = row?.name ?? '';
    this.labelIntroduce.string = row?.introduce ?? '';
    this.labelLeft.string = this.left;
    this.act(this.fadeAway());
  }
  private *fadeAway(): Script {
    const { nodeCard, nodeLeft } = this;
    yield this.wait(1.6);
    // Four fades of 0.25 seconds make the card flicker for one second. It stops at 200, from where
    // the slow fade takes over.
    for (const opacity of [130, 255, 90, 200]) yield this.fade(nodeCard, opacity, 0.25);
    yield this.fade(nodeCard, 0, 1.6);
    nodeLeft.opacity = 0;
    yield this.fade(nodeLeft, 255, 0.6);
    yield this.wait(2.2);
    this.follow(this.view);
  }
}
