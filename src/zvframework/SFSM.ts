interface State {
  inFun: () => void;
  exeFun: (dt: number) => void;
  outFun: () => void;
}

/** A state machine for the phases of a dialog, a game or a person in the world. A change takes effect in the next `update`. */
export class SFSM {
  /** Factor for the time that states get; 0 pauses them. */
  timeScale = 1;
  lastState = -1;
  curState = -1;
  nextState = -1;
  readonly stateMaps = new Map<number, State>();

  rgState(id: number, enter: (() => void) | null, execute: ((dt: number) => void) | null, exit: (() => void) | null, owner?: unknown): void {
    if (this.stateMaps.has(id)) console.error('注册的重复的状态id', id);
    const nothing = () => {};
    this.stateMaps.set(id, {
      inFun: enter?.bind(owner) ?? nothing,
      exeFun: execute?.bind(owner) ?? nothing,
      outFun: exit?.bind(owner) ?? nothing,
    });
  }

  setNextState(id: number): void {
    this.nextState = id;
  }

  update(dt: number): void {
    const time = dt * this.timeScale;
    if (this.curState === this.nextState) {
      this.stateMaps.get(this.curState)?.exeFun(time);
      return;
    }
    const next = this.stateMaps.get(this.nextState);
    if (!next) return;
    this.stateMaps.get(this.curState)?.outFun();
    this.lastState = this.curState;
    this.curState = this.nextState;
    next.inFun();
    next.exeFun(time);
  }

  reset(): void {
    this.lastState = -1;
    this.curState = -1;
    this.nextState = -1;
  }

  getCurState(): number {
    return this.curState;
  }
  getNextState(): number {
    return this.nextState;
  }
  getLastState(): number {
    return this.lastState;
  }
}
