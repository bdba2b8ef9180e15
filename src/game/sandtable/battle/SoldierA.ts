/** A soldier without a node: the board draws it at its place. */
export class SoldierA {
  private static lastUuid = 0;
  readonly uuid = ++SoldierA.lastUuid;
  blood: number;
  /** Second of the battle at which the soldier set out. */
  _bornTime = 0;
  _bloodPersent = 1;
  x = 0;
  y = 0;
  /** The soldier's cell; null before it is in one. */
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
