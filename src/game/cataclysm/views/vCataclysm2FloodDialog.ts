/*
 * Plays the flood as a script followed by a chase. The script walks the player in, lets three
 * passers-by run past and shakes the ground, then starts the crowd and hands over control. From
 * then on the frame update moves the player, drains or refills the sprint energy and drives the
 * water on. When the edge of the water passes the player, the chase stops, and a second script
 * fades to white, sets the new start day and closes the dialog.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { playlet, type Script } from '@/world/playlet/Playlet';
import { HouseMovingCameraFollow } from '@/world/stage/HouseMovingCameraFollow';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { clamp } from '@/zvframework/tools/data';
import { random, randomFloat } from '@/zvframework/tools/random';
import { STREET } from '../flood/street';
import type prefab from './vCataclysm2FloodDialog.prefab';

/**
 * Running speed of the player in units per second, also used to time the walk in the opening
 * scene.
 */
const SPEED = 200;
/**
 * Energy is spent and regained per second. A full 100 at 100 / 3 lasts three seconds of sprinting,
 * and filling it again from nothing at 15 takes about 6.7 seconds.
 */
const SPRINT = { factor: 2, most: 100, spends: 100 / 3, regains: 15 } as const;
/** Speed of the water, and by how much that grows each second. */
const WATER = { speed: 115, gains: 20 } as const;
/**
 * Lowest and highest y at which the crowd is placed and to which it runs.
 */
const BAND = [-240, 20] as const;
/**
 * `x`: where the crowd waits. The player stands at −200 by then, so that is outside every screen. `to`: where the crowd runs. `slow`, `quick`: range
 * of their speeds.
 */
const CROWD = { x: 1000, to: -5000, slow: 300, quick: 500 } as const;
/**
 * The ground jumps every 0.06 seconds, by up to 20 units in both x and y.
 */
const SHAKE = { every: 0.06, reach: 20 } as const;
const cries = [
  '决堤了！快跑啊！',
  '山洪爆发了！！快跑！',
  '快往高处跑！！',
  '让开让开！别挡路！！',
  '救命啊！我还不想死！',
  '我家里还有人！！',
  '洪水就在后面！！！',
];

/** The flood: the player runs from the water, which always catches up, and wakes up in the hospital. */
export class vCataclysm2FloodDialog extends playlet<typeof prefab>() {
  /** Whether the water comes and the player can run. */
  bShowMove = false;
  /**
   * Set once the player is caught. It stops the frame update, so the ending script is started only
   * once.
   */
  private bOver = false;
  private player!: Spine;
  private bSprints = false;
  private energy: number = SPRINT.most;
  /**
   * Seconds of the chase so far. The water starts at 115 and matches a running player's 200 after
   * 4.25 seconds, and a sprinting one's 400 after 14.25.
   */
  private sinceWater = 0;
  /** Seconds until the ground jumps again; null while it stands still. */
  private shake: number | null = null;
  /**
   * Holds only the people who could be cast, so an index here can differ from the row's place in
   * the table.
   */
  private readonly crowd: Node[] = [];

  protected override buildUi(): void {
    const { nodeRoot, nodeRole, nodeFlood, nodeCamera } = this;
    // Puts the right end of the street at x = STREET.right and the left end at STREET.right −
    // STREET.width, the same coordinates the prefab uses for its pictures.
    nodeRoot.setAnchorPoint(1 - STREET.right / STREET.width, 0.5);
    nodeFlood.zIndex = 10_000;
    Object.assign(nodeCamera.addComponent(HouseMovingCameraFollow), { map: nodeRoot, target: nodeRole });
    this.player = this.castPlayer(nodeRole);
    for (const [i, who] of ['NPCBrickWorker3', 'MoverChief', 'DeliveryPerson'].entries()) this.cast(this.passers[i]!, who);
    this.gather();
    this.pour();
    // Bobs the floating things. The values of `y` are read before the tween moves the node, so it
    // returns to its own height; the random turn keeps the four from tilting alike.
    for (const node of [this.nodeBather, this.nodeSofa, this.nodeFridge, this.nodeBuoy]) {
      const turn = randomFloat(4, 8);
      tween(node)
        .to(0.7, { angle: turn, y: node.y + 12 }, ease.sineInOut)
        .to(0.7, { angle: -turn, y: node.y }, ease.sineInOut)
        .repeat()
        .start();
    }
    MsgHandler.registerListeners(this, {
      MSG_FLOOD_ROLE_MOVE: (direction) => this.onMsgDreamRoleMove(direction),
      MSG_FLOOD_ROLE_MOVE_END: () => this.onMsgDreamRoleMoveEnd(),
      MSG_ON_KEY_DOWN: (key) => this.onMsgOnKeyDown(key),
      MSG_ON_KEY_UP: (key) => this.onMsgOnKeyUp(key),
    });
    // Started last, since the script needs the cast, the crowd and the player that are set up
    // above.
    this.act(this.begin());
  }
  /**
   * The order matters: the costumes in `buildUi` and the lines in `rushPast` are matched to these
   * nodes by index.
   */
  private get passers(): readonly Node[] {
    return [this.nodeLuRen1, this.nodeLuRen2, this.nodeLuRen3];
  }
  /** Places the crowd: the customers of the great sale. */
  private gather(): void {
    // A row whose spine is not in the table is logged and skipped, so one bad row does not keep
    // the others from running.
    for (const { spineId } of Object.values(cfg.getDb('flash_sale_npc_db')) as { spineId: string }[]) {
      if (!cfg.get_spine_db(spineId)) {
        console.error('不存在spineid', spineId);
        continue;
      }
      const node = this.nodeRoot.addChild(new Node()).setPosition(CROWD.x, randomFloat(...BAND));
      this.cast(node, spineId);
      this.play(node, 'run');
      this.crowd.push(node);
    }
  }
  private pour(): void {
    // With no weather row or no pooled node the scene simply goes on without rain.
    const effect = cfg.get_weather_effect_db('BIG_RAIN')?.effect;
    const rain = effect ? game.mgrPool.get('animNode', effect) : null;
    if (!rain) return;
    this.nodeRain.addChild(rain);
    rain.play();
  }

  // ——— scenes before the flood

  private *begin(): Script {
    const { nodeRole: he } = this;
    // The time follows from the distance: from x = 300 to −200 is 500 units, which takes 2.5
    // seconds at 200.
    yield this.go(he, { x: -200 }, Math.abs(he.x + 200) / SPEED, ['ty_walk', 'ty_idle']);
    yield this.talk([he, '......'], [he, '感觉又要下雨了']);
    // Not yielded, so the passers-by run during the wait that follows.
    this.rushPast();
    yield this.wait(4.5);
    yield (done) => this.showDialogue(he, '发生什么了？.....', 3, 0, 112, done);
    // Zero makes the ground jump on the next frame; null, two seconds later, lets `tremble` put it
    // back in place.
    this.shake = 0;
    yield this.wait(2);
    this.shake = null;
    this.startFlood();
  }
  private rushPast(): void {
    const lines = [
      ['我的天，他们说的是真的吗？', 3],
      ['别管了，快跑吧', 3],
      ['快点！要来不及了！', 2],
    ] as const;
    // The first speaks at once, the second after one second and the third after two, while all
    // three are already running.
    for (const [i, node] of this.passers.entries()) {
      const [says, seconds] = lines[i]!;
      this.run(node, -650, node.y, 300);
      Timer.callLater(i, () => this.showDialogue(node, says, seconds, 0, 112), this);
    }
  }
  /**
   * Runs a node in a straight line and hides it on arrival. Dividing the distance by the speed
   * keeps the pace even: the crowd's 6000 units take about 20 seconds at 300 and 12 at 500.
   */
  private run(node: Node, x: number, y: number, speed: number): void {
    this.play(node, 'run');
    this.look(node, x > node.x ? 'right' : 'left');
    tween(node)
      .to(Math.hypot(x - node.x, y - node.y) / speed, { x, y })
      .set({ active: false })
      .start();
  }
  private startFlood(): void {
    this.player.trySetAttachment('face', 'wow');
    // There are seven cries, so anyone in the crowd after the seventh runs without a word.
    for (const [i, node] of this.crowd.entries()) {
      this.run(node, CROWD.to, randomFloat(...BAND), random(CROWD.slow, CROWD.quick));
      if (cries[i]) this.showDialogue(node, cries[i], 4, 0, 112);
    }
    this.showTask();
    // From here `updateAnimation` goes past the shaking and runs the chase.
    this.bShowMove = true;
    this.setFree(true);
    for (const node of [this.nodeAccelarate.node, this.nodeEnergy]) node.active = true;
  }
  private showTask(): void {
    const { nodeTask } = this;
    // The resting place has to be read before the node is moved to the middle, because the tween
    // brings it back there.
    const { x, y } = nodeTask;
    nodeTask.active = true;
    nodeTask.setPosition(0, 60);
    nodeTask.scale = 1.3;
    tween(nodeTask).delay(1.8).to(0.3, { x, y, scaleX: 1, scaleY: 1 }, ease.sineOut).start();
  }

  // ——— the chase

  onTouchNodeAccelarate(touch: Touch): void {
    // Only pressing and letting go change the sprint, so a finger that slides keeps it going.
    if (touch.bMove) return;
    this.bSprints = touch.bBegin;
    const { node } = this.nodeAccelarate;
    // A quick tap would otherwise leave the growing and the shrinking tween working on the same
    // scale.
    stopTweens(node);
    const size = this.bSprints ? 1.5 : 1;
    tween(node).to(0.3, { scaleX: size, scaleY: size }).start();
  }
  protected override updateAnimation(dt: number): void {
    if (this.bOver) return;
    this.sortIn(this.nodeRole, ...this.crowd, ...this.passers);
    this.tremble(dt);
    if (!this.bShowMove) return;
    // Energy drains as long as the button is held, even if the player stands still. Once it is
    // empty the player falls back to normal speed and must let go to regain any.
    const change = this.bSprints ? -SPRINT.spends : SPRINT.regains;
    this.energy = clamp(this.energy + change * dt, 0, SPRINT.most);
    this.progressBarEnergy.progress = this.energy / SPRINT.most;
    this.runOn(dt, this.bSprints && this.energy > 0 ? SPRINT.factor : 1);
    this.sinceWater += dt;
    // The speed grows with the time passed. A player who stays at −200 is reached by water
    // starting from 900 after about 6.2 seconds.
    this.nodeFlood.x -= (WATER.speed + WATER.gains * this.sinceWater) * dt;
    if (this.nodeFlood.x < this.nodeRole.x) this.drown();
  }
  private runOn(dt: number, factor: number): void {
    const { nodeRole, moveDir } = this;
    this.play(nodeRole, moveDir.x || moveDir.y ? 'ty_run' : 'ty_idle');
    const way = dt * SPEED * factor;
    nodeRole.setPosition(nodeRole.x + moveDir.x * way, nodeRole.y + moveDir.y * way);
  }
  /** Shakes the ground, before the water is seen. */
  private tremble(dt: number): void {
    const ground = this.nodeRoot.parent!;
    if (this.shake === null) {
      ground.setPosition(0, 0);
      return;
    }
    this.shake -= dt;
    if (this.shake > 0) return;
    this.shake = SHAKE.every;
    ground.setPosition(randomFloat(-SHAKE.reach, SHAKE.reach), randomFloat(-SHAKE.reach, SHAKE.reach));
  }
  /** Ends the chase. The picture turns white, not black. */
  private drown(): void {
    // Set before the fade so that the water and the player stop where they are.
    this.bOver = true;
    this.setFree(false);
    this.nodeWhite.opacity = 0;
    this.act(this.wakeUp());
  }
  private *wakeUp(): Script {
    yield this.fade(this.nodeWhite, 255, 0.8);
    // Runs only after the screen is fully white, so the change of day is not seen.
    game.mgrCataclysm2.setNewStartDay();
    this.closeDialog(true);
  }
}
