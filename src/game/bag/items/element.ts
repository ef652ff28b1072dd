const [HASH, COLON, MINUS, POINT, ZERO, NINE] = [35, 58, 45, 46, 48, 57];

/** The most numbers that an element has: a reborn hero's. */
const LONGEST = 6;

/**
 * The numbers of the element that was read last, 0 where it has none. One array for all: item records are made by the
 * thousand, and this way reading one leaves nothing to clean up.
 */
export const numbers: [id: number, type: number, num: number, odds: number, number, last: number] = [0, 0, 0, 0, 0, 0];

/** Reads the element that begins at a place of an award or cost string. Fractions are dropped. */
export function readElement(text: string, start = 0): void {
  let [count, value, sign, isFraction] = [0, 0, 1, false];
  for (let at = start; count < LONGEST; at++) {
    const char = at < text.length ? text.charCodeAt(at) : HASH;
    if (char >= ZERO && char <= NINE) value = isFraction ? value : value * 10 + char - ZERO;
    else if (char === POINT) isFraction = true;
    else if (char === MINUS) sign = -1;
    else if (char === COLON || char === HASH) {
      numbers[count++] = value * sign;
      value = 0;
      sign = 1;
      isFraction = false;
      // Stays at the element's end, so that each number that it lacks is read as 0.
      if (char === HASH) at--;
    }
  }
}

/** Where the next element begins; -1 after the last one. */
export const nextElement = (text: string, start: number): number => text.indexOf('#', start) + 1 || -1;
