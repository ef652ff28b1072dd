const TEN = 10;
const ZERO = 14;

/**
 * A whole number below 10000 as it is spoken; "" for any other. `words` has the digits, then ten, hundred and
 * thousand, and at 14 zero.
 */
export function inWords(number: number, words: readonly string[]): string {
  if (!Number.isInteger(number) || number < 0 || number > 9999) return '';
  if (number === 0) return words[ZERO] ?? '';
  const digits = [...String(number)].map(Number);
  const spoken = digits.map((digit, i) => {
    const power = digits.length - 1 - i;
    // Several zeros in a row are spoken as one. At the end, they aren't spoken.
    if (digit === 0) return digits[i + 1] ? words[ZERO] : '';
    const isTeen = digits.length === 2 && power === 1 && digit === 1;
    return `${isTeen ? '' : words[digit]}${power ? words[TEN + power - 1] : ''}`;
  });
  return spoken.join('');
}
