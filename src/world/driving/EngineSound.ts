import type { AudioSource } from '@/engine/audio/audioSource';
import { Component } from '@/engine/component';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { DrivingTest2Car } from './DrivingTest2Car';

const IDLING = 0.7;
/** Added to the pitch at full speed, and with the gas pedal down. */
const AT_SPEED = 0.75;
const WITH_GAS = 0.3;
/** km/h at which the pitch is highest. */
const TOP_PITCH_KMH = 45;
/** Share of the difference that the pitch makes up in a second. */
const FOLLOWS = 5;

/** The sound of an engine. Its pitch rises with speed and gas. */
export class EngineSound extends Component {
  car!: Pick<DrivingTest2Car, 'speedPerHour' | 'bActiveAccelerate'>;
  private source: AudioSource | null = null;

  override onEnable(): void {
    game.mgrSound.playLoop(SOUND.engine, (source) => {
      this.source = source;
    });
  }
  override onDisable(): void {
    if (this.source) this.source.rate = 1;
    this.source = null;
    game.mgrSound.stop(SOUND.engine);
  }
  override update(dt: number): void {
    const { car, source } = this;
    if (!source) return;
    const bRevs = car.bActiveAccelerate && !DialogBase.CUR_VIEWS.vPromptDialog;
    const wanted = IDLING + AT_SPEED * Math.min(1, Math.abs(car.speedPerHour) / TOP_PITCH_KMH) + (bRevs ? WITH_GAS : 0);
    source.rate += (wanted - source.rate) * Math.min(1, FOLLOWS * dt);
  }
}
