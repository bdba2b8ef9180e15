import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { flat, group } from '@/kit/words';
import type { Script } from '@/world/playlet/Playlet';
import { sign } from '@/world/playlet/playletStage';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import type { ViewName } from '@/zvframework/view/view';
import { above, Encounters, encounters, type Heroine } from './encounters';

const WIDTH = 1640;
const FRONT_Z = 3000;
/** Seven people to say goodbye to, and one at the end of the street. */
const places = Array.from({ length: 8 }, (_, i) => ({ x: -480 + i * 166, y: i % 2 ? -84 : -60 }));

export const farewell = (ground: string, her: Heroine, icon: string, task: string) =>
  encounters(
    { ground, width: WIDTH, place: '和大家告别（选做）', icon, task },
    her,
    places,
    [sign('buttonPaoFinal', '！', above(places.at(-1)!))],
    [group('nodeBlack', flat(0x1d1633, { width: 3200, height: 1200, x: 0, y: 0 }), { x: 0, y: 0, hidden: true })],
  );

/** The morning on which a heroine leaves the town, as in her diary. The player leads her through it. */
export abstract class Farewell extends Encounters {
  declare nodeBlack: Node;
  declare buttonPaoFinal: ScleableButton;
  /** The text before the heroine's last thoughts, and the scene with them. */
  protected abstract readonly leads: readonly [blackId: number, view: ViewName];

  protected override buildUi(): void {
    super.buildUi();
    this.glimmer(this.nodeRoot.addChild(picture('game/memory/drops', { width: WIDTH, height: 576 }), FRONT_Z));
  }
  protected override buttonOf(index: number): ScleableButton {
    return index === places.length - 1 ? this.buttonPaoFinal : super.buttonOf(index);
  }
  protected *afterChat(index: number): Script {
    if (index !== places.length - 1) return;
    const [blackId, view] = this.leads;
    this.setFree(false);
    this.nodeBlack.opacity = 0;
    yield this.fade(this.nodeBlack, 255, 2);
    yield this.narrate(blackId);
    this.follow(view);
  }
}
