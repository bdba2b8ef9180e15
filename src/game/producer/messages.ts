import type { PersonType } from './flow';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_PRODUCER_INPUT_CHANGE: { num: number };
    MSG_PRODUCER_PERSON_ID_CHANGE: { personId: number; count: number };
    MSG_PRODUCER_PERSON_TYPE_CHANGE: { personType: PersonType; count: number };
  }
}
