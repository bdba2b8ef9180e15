import type { Node } from '@/engine/node';
import type { Place } from '@/kit/build';
import type { Piece, Pieces } from '@/kit/piece';
import { type Motions, type NearButton, playlet, type Script } from '@/world/playlet/Playlet';
import { person, type StageLook, sign, stage } from '@/world/playlet/playletStage';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';

/** Name of the heroine's node, in scenes in which she walks or thinks. */
export type Heroine = 'nodeGuyuyan' | 'nodeQiyue' | 'nodeTinger';
/** A person on the heroine's way, with the story of their talk. */
export type Encounter = readonly [figure: string, storyId: number];
interface Spot {
  x: number;
  y: number;
}
const OVERHEAD = 150;
const FLOOR = { top: -66, bottom: -190 } as const;
const EDGE = 60;

/** Builds a part for each place, named `nodeNpc1`, `nodeNpc2` and so on. */
const each = <const N extends string, T>(field: N, places: readonly Spot[], make: (name: `${N}${number}`, place: Place) => Piece) =>
  places.map((place, i) => make(`${field}${i + 1}`, place)) as unknown as readonly [Piece<Record<`${N}${number}`, T>>];
export const above = ({ x, y }: Spot): Spot => ({ x, y: y + OVERHEAD });

/** Builds a street with people to talk to. `signs`: buttons of the last people in the street; all others have the usual button for a talk. */
export const encounters = <const S extends Pieces, const P extends Pieces>(
  look: StageLook & { width: number },
  her: Heroine,
  places: readonly Spot[],
  signs: S,
  parts: P,
) =>
  stage(
    look,
    [...each<'nodeNpc', Node>('nodeNpc', places, person), person(her, { x: 240 - look.width / 2, y: -136 })],
    [
      ...each<'buttonPao', ScleableButton>('buttonPao', places.slice(0, places.length - signs.length).map(above), (field, place) =>
        sign(field, '交 谈', place),
      ),
      ...signs,
    ],
    parts,
  );

/** A scene in which the player leads the heroine down a street. She can talk to the people in any order, or not at all. */
export abstract class Encounters extends playlet<ReturnType<typeof encounters<[], []>>>() {
  protected abstract readonly her: Heroine;
  protected abstract readonly figure: string;
  protected abstract readonly people: readonly Encounter[];

  protected override buildUi(): void {
    const { people } = this;
    const she = this[this.her];
    for (const [i, [figure]] of people.entries()) this.cast(this[`nodeNpc${i + 1}`]!, figure).play('idle');
    this.cast(she, this.figure);
    this.look(she, 'right');
    const half = this.spriteGround.node.width / 2;
    this.letWalk(she, { left: EDGE - half, right: half - EDGE, ...FLOOR });
    this.nearButtons = people.map((_, i) => this.signOf(i));
    this.setFree(true);
    this.say(she, '......')(() => {});
  }
  private signOf(index: number): NearButton {
    const button = this.buttonOf(index);
    button.registerOnTouchCallback(() => this.answer(this.doChat(index)));
    return { button: button.node, target: this[`nodeNpc${index + 1}`]! };
  }
  protected buttonOf(index: number): ScleableButton {
    return this[`buttonPao${index + 1}`]!;
  }
  protected override motions(): Motions {
    return ['walk', 'idle'];
  }

  private *doChat(index: number): Script {
    yield this.tell(this.people[index]![1]);
    yield* this.afterChat(index);
  }
  protected abstract afterChat(index: number): Script;
}
