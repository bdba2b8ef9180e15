/*
 * Types the message that mgrTakeaway.buy sends once an order is paid.
 */
import type { Order } from './mgrTakeaway';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_BUY_SOMETHING_AT_MEITUAN: { menuIds: Order };
  }
}
