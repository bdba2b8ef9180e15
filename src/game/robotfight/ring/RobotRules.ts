import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { random, randomGotArrayDatasAndChangeArr, randomOne } from '@/zvframework/tools/random';
import { time } from '@/zvframework/tools/texts';
import type { FightProp, RobotData } from '../record';
import { happy_fight_buff_type as BUFF, type BuffType, damage_type, happy_fight_prop_grade, PROP, robot_skill } from '../rows';
import { type Camp, MY_CAMP, ROUND_LENGTH } from './camps';
import type { HappyFighterController } from './HappyFighterController';
import type { HappyFightRobot } from './HappyFightRobot';
import { PROP_FLIGHT_HEIGHT, RobotFigure } from './RobotFigure';
import { play, playLanding } from './sounds';

interface StoredBuff {
  buffId: number;
  /** Rounds of the robot that carries the buff until it ends; −1 for the whole fight. */
  restRound: number;
  startTime: number;
}
/** Highest chance to dodge, in percent. */
const MOST_DODGE = 60;
const PROPS_STOLEN = 3;

/** The rules of a robot: damage, buffs, and the skill that each robot has from the start. */
export abstract class RobotRules extends RobotFigure {
  readonly robotId: number;
  readonly robotLevel: number;
  readonly maxHp: number;
  hp: number;
  readonly _power: number;
  readonly _dodge: number;
  readonly _speed: number;
  actionValue: number;
  initSkill = 0;
  /** Props that it can still use in this fight. */
  props: FightProp[];
  /** What it plays in this round, in order; null for a plain blow. */
  roundProps: (FightProp | null)[] = [];
  readonly buffs = new Map<BuffType, Map<number, StoredBuff>>();
  /** Damage that it has taken in this fight. */
  attackedDamage = 0;
  curSkySoundAttckCount = 0;
  readonly triggertSkySoundNeedAttckCount = 7;

  constructor(data: RobotData, camp: Camp, controller: HappyFighterController) {
    super(camp, controller);
    const row = game.mgrHappyFight.getRobotLevelConfig(data.robotId, data.robotLevel);
    if (!row) throw new Error(`robot ${data.robotId} has no level ${data.robotLevel}`);
    this.robotId = data.robotId;
    this.robotLevel = data.robotLevel;
    this.maxHp = row.hp;
    this.hp = row.hp;
    this._power = row.power;
    this._dodge = row.dodge;
    this._speed = row.speed;
    this.actionValue = ROUND_LENGTH / row.speed;
    this.initSkill = cfg.get_robot_db(data.robotId)!.initSkill;
    this.props = data.props.map((prop) => ({ ...prop }));
  }

  get enemyRobot(): HappyFightRobot {
    return this.gameController.getRobotByCamp(this.otherCamp);
  }
  /** Shows that the robot was hit or has dodged. Returns false if it goes on with its own round instead. */
  abstract react(to: 'attacked' | 'dodge'): boolean;

  // ——— buffs and props

  lasting(type: BuffType): { params: readonly number[]; says?: string }[] {
    return [...(this.buffs.get(type)?.values() ?? [])]
      .filter(({ restRound }) => restRound !== 0)
      .sort((a, b) => a.buffId - b.buffId)
      .map(({ buffId }) => cfg.get_happy_fight_buff_db(buffId)!);
  }
  private sum(type: BuffType): number {
    return this.lasting(type).reduce((sum, { params }) => sum + params[0]!, 0);
  }
  private allActive(): StoredBuff[] {
    return [...this.buffs.values()].flatMap((stored) => [...stored.values()]).filter(({ restRound }) => restRound !== 0);
  }
  get power(): number {
    return this._power * Math.max(0.1, 1 + this.sum(BUFF.power) / 100);
  }
  get dodge(): number {
    return Math.min(MOST_DODGE, Math.max(0, this._dodge + this.sum(BUFF.dodge)));
  }
  isInStopRound(): boolean {
    return this.lasting(BUFF.stop).length > 0;
  }
  protected override idleOfBuffs(): string {
    let latest: StoredBuff | undefined;
    for (const buff of this.allActive())
      if (cfg.get_happy_fight_buff_db(buff.buffId)!.idleAnim && buff.startTime > (latest?.startTime ?? -1)) latest = buff;
    return latest ? cfg.get_happy_fight_buff_db(latest.buffId)!.idleAnim : '';
  }
  refreshBuffEff(): void {
    const debuffs = this.allActive().map(({ buffId }) => cfg.get_happy_fight_buff_db(buffId)!.bDebuff);
    const [bGood, bBad] = [debuffs.includes(false), debuffs.includes(true)];
    for (const sign of [this.myBuffEffBack, this.myBuffEffFront]) sign.active = bGood;
    for (const sign of [this.myDebuffEffBack, this.myDebuffEffFront]) sign.active = bBad;
  }
  /** Counts down the buffs. Called at the end of each of the robot's own rounds. */
  countBuffs(): void {
    for (const stored of this.buffs.values()) for (const buff of stored.values()) if (buff.restRound > 0) buff.restRound--;
    this.refreshBuffEff();
  }

  /** `bSelf`: the robot gives the buff to itself in its own round, which then doesn't count. */
  tryAddBuff(buffId: number, bSelf: boolean): void {
    const row = cfg.get_happy_fight_buff_db(buffId);
    if (!row || (row.triggerRatio > 0 && random() >= row.triggerRatio)) return;
    const { type, params, effectRound } = row;
    this.says(row.says);
    if (type === BUFF.lose) this.loseProps(params[0]!);
    else if (type === BUFF.glove) this.guess(params[0]!);
    else if (type === BUFF.fist) this.takeFist(params[0]!);
    else {
      const restRound = bSelf && effectRound !== -1 ? effectRound + 1 : effectRound;
      const stored = this.buffs.get(type) ?? new Map<number, StoredBuff>();
      this.buffs.set(type, stored.set(buffId, { buffId, restRound, startTime: time() }));
      this.refreshBuffEff();
    }
  }
  private loseProps(count: number): void {
    for (const { propId } of randomGotArrayDatasAndChangeArr(this.props, count)) {
      this.gameController.useProp(this.camp, propId);
      const thing = this.generateNodeProp(propId);
      this.addChild(thing).setPosition(0, 50);
      this.jump(thing, { x: this.camp === MY_CAMP ? -100 : 100, y: 0 }, 70, 0.2, () => thing.destroy());
    }
  }
  /** One of the two robots, drawn by chance, loses a part of its hp. */
  private guess(percent: number): void {
    const { enemyRobot } = this;
    if (random() < 0.5) {
      const lost = (this.hp * percent) / 100;
      this.playDamageEff(lost);
      this.hp -= lost;
      this.react('attacked');
    } else {
      enemyRobot.tryTriggerDelivery();
      enemyRobot.addSkySoundAttckCount();
      const lost = (enemyRobot.hp * percent) / 100;
      enemyRobot.hp -= lost;
      enemyRobot.playAttackedEff();
      enemyRobot.playDamageEff(lost);
    }
    this.gameController.refreshFigherInfo();
  }
  private takeFist(percent: number): void {
    if (random() < percent / 100) {
      this.playDamageEff(this.hp);
      this.hp = 0;
      this.react('attacked');
    } else this.react('dodge');
    this.gameController.refreshFigherInfo();
  }

  // ——— damage

  /** Whether the opponent dodges this attack. */
  isEnemyDodge(): boolean {
    const bMissed = this.lasting(BUFF.miss).some(({ params }) => random() < params[0]! / 100);
    return random(0, 100) < this.enemyRobot.dodge || bMissed;
  }
  /**
   * Returns the damage as a percentage of the robot's own power or of the opponent's hp. For the dummy, which can't be beaten, the hp of its level
   * count.
   */
  baseDamage(damageType: number, value: number): number {
    if (damageType === damage_type.self_power) return (this.power * value) / 100;
    if (damageType !== damage_type.enemy_percentage) return 0;
    const { hp, robotId, robotLevel } = this.enemyRobot;
    return (Math.min(hp, game.mgrHappyFight.getRobotLevelConfig(robotId, robotLevel)!.hp) * value) / 100;
  }
  increasedDamageBySkill(value: number): number {
    return value * (1 + this.sum(BUFF.damage) / 100);
  }
  /** Hits the opponent after its new buffs have been added, because they already count. `propId`: the prop of the attack; 0 for a bare hand. */
  landHit(value: number, propId: number): void {
    const { enemyRobot } = this;
    const damage = this.increasedDamageBySkill(value);
    this.tryTriggerDelivery();
    this.addSkySoundAttckCount();
    enemyRobot.doAttackDamage(damage * this.moneyRate());
    playLanding(propId);
    if (enemyRobot.react('attacked')) enemyRobot.jolt(cfg.get_happy_fight_prop_db(propId)?.jolt);
  }
  giveFoe(buffIds: readonly number[]): void {
    for (const id of buffIds) this.enemyRobot.tryAddBuff(id, false);
  }
  giveSelf(buffIds: readonly number[]): void {
    for (const id of buffIds) this.tryAddBuff(id, true);
  }

  doAttackDamage(value: number): void {
    if (value === 0) return;
    let damage = value;
    const armour = this.lasting(BUFF.baqi)[0];
    if (armour && random() < armour.params[0]! / 100) {
      damage = Math.max(0, damage * (1 - armour.params[1]! / 100));
      this.flash(this.myBati, 0.5);
      play(SOUND.wrenchClang);
      game.mgrTip.showMsgTip('霸体减伤！');
      this.playMySkillName(cfg.get_happy_fight_prop_db(PROP.armour)!.nameIcon);
    }
    damage = Math.min((damage * random(90, 110)) / 100, Math.max(0, this.hp));
    this.hp = Math.min(this.maxHp, Math.max(0, this.hp - damage));
    this.attackedDamage += damage;
    this.playDamageEff(damage);
    this.gameController.crowd?.hit(damage / this.maxHp);
    if (damage > this.maxHp / 8) this.gameController.holdStill();
    this.addSkySoundAttckCount();
  }

  // ——— skills of the robot types

  /** Factor for the damage of the till robot: 1.1, and up to 1.2 if the player has a million 元. Opponents draw it. */
  private moneyRate(): number {
    if (this.initSkill !== robot_skill.money_is_power) return 1;
    const bonus = this.camp === MY_CAMP ? Math.max(0, game.mgrBag.gold / 1_000_000) : random(0, 20) / 20;
    this.flash(this.myMoney, 0.8);
    return 1.1 + 0.1 * Math.min(1, bonus);
  }
  tryTriggerDelivery(): void {
    if (this.initSkill !== robot_skill.delivery_arrive || random() >= 0.5) return;
    const { enemyRobot } = this;
    enemyRobot.dropBox(() => {
      if (!this.isValid) return;
      play(SOUND.crash);
      enemyRobot.playAttackedEff();
      enemyRobot.doAttackDamage(this.increasedDamageBySkill((0.05 * this.power * this.robotLevel) / 5));
      enemyRobot.react('attacked');
    });
  }
  addSkySoundAttckCount(): void {
    if (this.initSkill !== robot_skill.sky_sound) return;
    this.curSkySoundAttckCount++;
    this.tryTriggerSkySound();
  }
  tryTriggerSkySound(): void {
    if (this.initSkill !== robot_skill.sky_sound || this.curSkySoundAttckCount < this.triggertSkySoundNeedAttckCount) return;
    this.curSkySoundAttckCount = 0;
    const propId = randomOne(game.mgrHappyFight.getPropsByGrade(happy_fight_prop_grade.best));
    if (!propId) return;
    this.roundProps.push({ propId, level: Math.ceil(this.robotLevel / 10) });
    this.myYinFu.active = true;
    this.myYinFu.play('skill01', false);
    const hide = () => {
      this.myYinFu.active = false;
    };
    this.clock.anew(this.myYinFu, 1.2, null, hide);
  }

  /** Uses the skill that comes before the first round. `callback`: called once when it is over. */
  triggerInitSkill(callback: () => void): void {
    if (this.initSkill === robot_skill.act_cute) this.stealProps(callback);
    else callback();
  }
  stolenProps(count: number): FightProp[] {
    const given = randomGotArrayDatasAndChangeArr(this.props, count);
    for (const { propId } of given) this.gameController.useProp(this.camp, propId);
    return given;
  }
  stealProps(callback: () => void): void {
    const seconds = this.play('spell');
    game.mgrTip.showMsgTip('撒娇女人最好命！');
    const { enemyRobot } = this;
    const stolen = enemyRobot.stolenProps(PROPS_STOLEN);
    if (stolen.length === 0) {
      this.clock.after(this, seconds, () => this.playIdle());
      callback();
      return;
    }
    this.props.push(...stolen);
    const to = { x: this.x, y: this.y + PROP_FLIGHT_HEIGHT };
    for (const [i, { propId }] of stolen.entries()) {
      const thing = this.generateNodeProp(propId);
      this.parent!.addChild(thing, 20).setPosition(enemyRobot.x, enemyRobot.y + PROP_FLIGHT_HEIGHT);
      const land = () => {
        thing.destroy();
        if (!this.isValid) return;
        this.gameController.addProp(this.camp, propId);
        if (i < stolen.length - 1) return;
        this.playIdle();
        callback();
      };
      this.clock.after(thing, 0.3 * i, () => this.jump(thing, to, this.y + 200, 0.6, land));
    }
  }
}
