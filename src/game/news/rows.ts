/** An entry of the encyclopedia. */
export interface PhoneQianduRow {
  id: number;
  /** Unlike any other: the list tells entries apart by it. */
  name: string;
  icon: string;
  /** What it is, what it is good for, and where it is found. */
  desc1: string;
  desc2: string;
  desc3: string;
}

declare module '@/cfg' {
  interface Tables {
    phone_qiandu_db: PhoneQianduRow;
  }
}
