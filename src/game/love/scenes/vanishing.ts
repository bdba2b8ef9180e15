import { group, picture } from '@/kit/words';
import { playlet, type Script } from '@/world/playlet/Playlet';
import { person, stage, thing } from '@/world/playlet/playletStage';

/** A wet street, with raindrops that hang in the air. */
export const vanishing = stage({ ground: 'game/memory/street' }, [
  person('nodeGuyuyan', { x: 120, y: -110 }),
  person('nodeRole', { x: -130, y: -120 }),
  group('nodeEff', picture('game/memory/rises'), { x: 120, y: -70, hidden: true }),
  thing('nodeTan', 'game/journey/mark', { x: -130, y: 60 }),
  group('nodeMask', picture('game/memory/drops'), { x: 0, y: 0 }),
]);
const FALL = 120;
const FRONT_Z = 3000;

/** A scene in which the heroine fades away while the rain falls. */
export abstract class Vanishing extends playlet<typeof vanishing>() {
  protected abstract readonly figure: string;
  /** The player's words, the heroine's answer, and her last words; null for a scene without words. */
  protected readonly words: readonly [string, string, string] | null = null;

  protected override buildUi(): void {
    const { nodeRole: he, nodeGuyuyan: she, nodeTan, nodeEff, nodeMask } = this;
    this.castPlayer(he).trySetAttachment('face', 'wow');
    this.look(he, 'right');
    this.cast(she, this.figure).play('idle');
    nodeTan.active = false;
    nodeTan.scale = 0.5;
    for (const over of [nodeEff, nodeMask]) over.zIndex = FRONT_Z;
    this.act(this.vanish());
  }
  private *vanish(): Script {
    const { nodeRole: he, nodeGuyuyan: she, nodeEff, nodeMask, nodeTan, words } = this;
    yield this.wait(1);
    if (words) yield this.talk([he, words[0]], [she, words[1]], [she, words[2]]);
    for (const opacity of [150, 255, 150, 255]) yield this.fade(she, opacity, 0.3);
    nodeEff.active = true;
    yield this.wait(1);
    nodeTan.active = true;
    this.fade(she, 0, 3)(() => {});
    this.go(nodeEff, { y: nodeEff.y - FALL }, 3)(() => {});
    yield this.go(nodeMask, { y: nodeMask.y - FALL }, 3);
    yield this.fade(nodeEff, 0, 0.3);
    yield this.wait(0.6);
    this.closeDialog(true);
  }
}
