/** An entry of the encyclopedia. */
export interface PhoneQianduRow {
  id: number;
  /** Has to be unique: the list identifies entries by it. */
  name: string;
  icon: string;
  /** `desc1`: what the thing is. `desc2`: what it is good for. `desc3`: where the player finds it. */
  desc1: string;
  desc2: string;
  desc3: string;
}

declare module '@/cfg' {
  interface Tables {
    phone_qiandu_db: PhoneQianduRow;
  }
}
