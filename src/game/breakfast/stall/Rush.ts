import { platform } from '@/engine/platform/platform';
import { random } from '@/zvframework/tools/random';

/** Seconds in which the first half of a wave arrives, and the second half. */
const [FIRST_HALF_TIME, SECOND_HALF_TIME] = [5, 15] as const;

/** Times the customers: they come in waves of six to ten, the first half quickly. */
export class Rush {
  private customerRuleNum = 0;
  private generateCustomerNum = 0;
  private lastGenerateCustomerTime = 0;

  /** Returns true when the next customer is due. */
  next(): boolean {
    if (this.generateCustomerNum >= this.customerRuleNum) {
      this.generateCustomerNum = 0;
      this.customerRuleNum = random(6, 10);
    }
    const half = Math.ceil(this.customerRuleNum / 2);
    const gap = this.generateCustomerNum <= half ? FIRST_HALF_TIME / half : SECOND_HALF_TIME / (this.customerRuleNum - half);
    const now = platform.ticks() / 1000;
    if (this.lastGenerateCustomerTime && now - this.lastGenerateCustomerTime < gap) return false;
    this.lastGenerateCustomerTime = now;
    this.generateCustomerNum++;
    return true;
  }
}
