/** Colour of the text on each kind of button. */
export const buttonInk = { main: '#5c3510', ok: '#ffffff', blue: '#ffffff', danger: '#ffffff', plain: '#4a3346', off: '#75666c' } as const;
