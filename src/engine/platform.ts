/** What the page and the phone around the game offer. */
import { guard } from './report.ts';
import { timeLimit } from './timeLimit.ts';

/** Puts a text on the clipboard; only after a touch. Says whether the browser did it. */
export function copyText(text: string): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  // Else a phone opens its keyboard.
  field.readOnly = true;
  field.style.cssText = 'position:fixed;top:0;opacity:0';
  document.body.append(field);
  field.select();
  // iOS selects nothing before it is told the range.
  field.setSelectionRange(0, text.length);
  const copied = document.execCommand('copy');
  field.remove();
  return copied;
}

export const reloadPage = (): void => location.reload();
/** Whether the page could be loaded again now. */
export const isPageThere = (): Promise<boolean> =>
  fetch(location.href, { cache: 'no-cache', signal: timeLimit(10_000) }).then(
    ({ ok }) => ok,
    () => false,
  );
/** Whether there is any answer for each script that the page has asked for. Says nothing about how long it takes. */
export async function scriptsAnswer(): Promise<boolean> {
  const scripts = document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]');
  const ask = ({ href }: HTMLLinkElement) =>
    fetch(href, { method: 'HEAD', cache: 'no-store', signal: timeLimit(10_000) });
  return Promise.all([...scripts].map(ask)).then(
    () => true,
    () => false,
  );
}
export const showAlert = (text: string): void => alert(text);

export interface PageError {
  message: string;
  /** File, line and column; empty and 0 for a promise that nobody caught. */
  source: string;
  line: number;
  column: number;
  error: unknown;
}

/** Reports every error that no code caught. */
export function onPageError(report: (error: PageError) => void): void {
  addEventListener('error', ({ message, filename, lineno, colno, error }) =>
    report({ message, source: filename, line: lineno, column: colno, error }),
  );
  addEventListener('unhandledrejection', ({ reason }) =>
    report({ message: String(reason), source: '', line: 0, column: 0, error: reason }),
  );
}

/** What the phone's shell puts into the page before the game starts. */
interface ChannelShell {
  os: 'android' | 'ios';
  bridge: { call(name: string, text: string): void };
  game?: object;
}

const channelShell = (): ChannelShell | undefined => (globalThis as { channelShell?: ChannelShell }).channelShell;

/** The way to the phone's shell; in a plain web page nobody listens there. */
export const nativeShell = {
  get os(): ChannelShell['os'] | undefined {
    return channelShell()?.os;
  },
  call(name: string, text: string): void {
    guard(`shell: ${name}`, () => channelShell()?.bridge.call(name, text));
  },
  /** The shell calls the game's operations on this object. */
  answerWith(game: object): void {
    const shell = channelShell();
    if (shell) shell.game = game;
  },
};
