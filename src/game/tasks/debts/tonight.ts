import { game } from '@/zvframework/game';
import { isInReachToday, rideTo } from '@/zvframework/leadTo';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { tellGrace } from './overview';
import { askedWithin, daysUntil, goldHeld, isInBank, lackingFor, lackingForLoan, missedLoan, nearDebt, type Owed, paidBefore } from './sums';
import { tellDebt, tellNearLoan } from './words';

/** Returns a warning for a player who is about to end the day, if their house will be sold over a missed instalment. */
function tellHouseAtRisk(): string {
  const loan = game.mgrHouseBuy.getLoanDue();
  return loan?.sellDayIndex ? `${tellNearLoan(loan)}${daysUntil(loan.sellDayIndex) <= 1 ? '，明早就法拍了' : ''}` : '';
}
/** Returns a warning for a player who is about to end the day, if money is missing for tonight's instalment. */
function tellLoanShort(): string {
  const loan = game.mgrHouseBuy.getLoanDue();
  const bShort = loan && !loan.sellDayIndex && daysUntil(loan.nextRepayDayIndex) <= 0 && lackingForLoan(loan).missing > 0;
  return bShort ? tellNearLoan(loan) : '';
}

/**
 * Returns what is due at nine and isn't in the purse, but can be fetched: rent and wages, and the debt if there is enough for it. `spoils`: the debt
 * that the bank would have paid if the money had stayed there.
 */
function toFetch(): { says: string; way: string; bBank: boolean; spoils?: Owed } | undefined {
  const { mgrGameTimer, mgrBank, mgrHouseBuy, mgrInvest } = game;
  const bOpen = isInReachToday('BuildingBank');
  const ride = rideTo('BuildingBank');
  const toBank = ride ? '快坐地铁去银行取' : '快去银行取';
  const [inBank, inShares] = [bOpen ? Math.max(0, mgrBank.getBalance()) : 0, mgrInvest.getTotalInvestmentAmount()];
  const debt = askedWithin(0);
  const first = paidBefore({ day: mgrGameTimer.getCurDayIndex() });
  const all = first + (debt && !isInBank(debt) ? debt.amount : 0);
  // A purse below 0 has to be filled up as well, because nothing is paid in part.
  const toBring = (sum: number) => (sum > 0 ? Math.max(0, sum - goldHeld()) : mgrHouseBuy.getMissingForRent());
  const wanted = toBring(all) <= inBank + inShares ? all : first;
  const short = toBring(wanted);
  // The fare is paid out of the same purse, but a share can be sold on the phone.
  const atBank = short && short + (ride?.price ?? 0);
  const bSells = inBank < atBank && inShares >= short;
  const missing = bSells ? short : atBank;
  if (missing === 0 || missing > inBank + inShares) return undefined;
  const says = `${wanted > 0 ? `九点${wanted < all ? '先' : '要'}付${wanted}块` : '九点交房租'}，口袋里还差${missing}块`;
  if (bSells) return { says, way: '快撤出投资', bBank: false };
  if (inBank < missing) return { says, way: `${toBank}，再撤出投资`, bBank: true };
  return { says, way: toBank, bBank: true, spoils: wanted < all && mgrBank.getBalance() >= debt!.amount ? debt : undefined };
}
/** Leads the player to the bank, to pay a missed instalment or first to fetch money. */
export function leadToBank(): void {
  const loan = game.mgrHouseBuy.getLoanDue();
  const bPays = loan !== undefined && loan.sellDayIndex > 0 && game.mgrBag.affords(loan.periodPrice);
  game.mgrOptions.leadToOffer('BuildingBank', ({ effects: [first] }) =>
    bPays ? first?.do === 'act' && first.verb === 'house.makeUp' : first?.do === 'open' && first.context !== undefined && 'way' in first.context,
  );
}
/** Returns what the player should do at the bank before nine tonight; '' for nothing, or if they can't get there in time. */
export function tellBankErrand(): string {
  const loan = missedLoan();
  if (loan) return tellNearLoan(loan);
  const fetch = toFetch();
  return fetch?.bBank && !fetch.spoils ? tellToFetch() : '';
}
/**
 * Whether the sum in `tellNearDebt` sends the player to the bank: all that the purse lacks lies there, or it is a missed instalment. False if they can't
 * get there today.
 */
export function needsBank(): boolean {
  if (missedLoan()) return true;
  const debt = nearDebt();
  const loan = game.mgrHouseBuy.getLoanDue();
  const missing = debt ? lackingFor(debt) : loan && !loan.sellDayIndex ? lackingForLoan(loan).missing : 0;
  return missing > 0 && missing <= game.mgrBank.getBalance() && isInReachToday('BuildingBank');
}
/** Returns what the purse lacks for nine o'clock, and where to fetch it, if the money is in the bank or in a share; else ''. */
export function tellToFetch(): string {
  const { says, way, spoils } = toFetch() ?? {};
  return says ? (spoils ? `${says}。去银行取了，${spoils.title ?? spoils.called}的钱就不够` : `${says}，${way}`) : '';
}

/**
 * Returns a warning for a player who is about to end the day without the money for tonight's debt: how to get it, and what happens otherwise. The
 * first debt of a life has texts of its own.
 */
function tellDebtShort(): string {
  const debt = askedWithin(0);
  return debt && !debt.bFirst && lackingFor(debt) > 0 ? [tellDebt(debt), tellGrace()].filter(Boolean).join('。\n') : '';
}

/**
 * Returns what a player who goes to bed early should know: what is due at nine, when money can't be fetched any more. The family's rent is told with
 * the bed.
 */
export function tellDue(): string {
  const wages = game.mgrFarmWorker.getTotalWages();
  const inBank = tellToFetch();
  const says =
    [tellHouseAtRisk(), ...(inBank ? [inBank] : [tellLoanShort(), tellDebtShort()])].filter(Boolean).join('。\n') ||
    (wages > 0 ? `九点给地里的帮手发工钱，${formatNumToStr(wages)}块` : '');
  return says && `${says}。\n`;
}
