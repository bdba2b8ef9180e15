/** A soldier. He has no node of his own: the board draws him at his place. */
export class SoldierA {
  private static lastUuid = 0;
  readonly uuid = ++SoldierA.lastUuid;
  blood: number;
  /** Seconds of the battle. */
  _bornTime = 0;
  _bloodPersent = 1;
  x = 0;
  y = 0;
  /** The soldier's cell; none until he is first filed. */
  _row_: number | null = null;
  _col_: number | null = null;

  constructor(
    readonly initBlood: number,
    readonly camp: number,
    public emotionId: number,
  ) {
    this.blood = initBlood;
  }
  get bornTime(): number {
    return this._bornTime;
  }
  get bloodPersent(): number {
    return this._bloodPersent;
  }
  set bloodPersent(part: number) {
    this._bloodPersent = part;
    this.blood = this.initBlood * part;
  }
  clearDebuff(): void {
    this.bloodPersent = 1;
  }
  inheric(source: SoldierA): void {
    this._bornTime = source._bornTime;
    this.bloodPersent = source.bloodPersent;
    this.emotionId = source.emotionId;
  }
}
