/** 元 for the hour, and what a guest leaves who was helped: two of three make the usual eighteen. */
export const HOUR_PAY = 14;
export const TIP = 2;
export const GUESTS = 3;
