import { Http } from '../../core/Http.ts';
import { journal } from '../../core/journal.ts';
import { getGameObj } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { onPageError, type PageError } from '../../engine/platform.ts';
import { errorSink } from '../../engine/report.ts';
import { BATTLE } from '../../ui/mainViews.ts';
import { getSDK } from './getSDK.ts';
import { player } from './player.ts';

/** How many lines of the journal are sent with an error. */
const JOURNAL_LINES = 10;

/** Errors that were reported already. The same one may come in every frame. */
const reported = new Set<string>();

function report({ message, source, line, column, error }: PageError): void {
  const { isBi, channelid } = getSDK();
  if (!isBi) return;
  const stack = error instanceof Error ? (error.stack ?? '') : '';
  const text = `${player()?.user_id ?? 0}_${channelid}_code_Error:${message}${source}_${line}_${column}${stack}`;
  if (reported.has(text)) return;
  reported.add(text);
  console.log(message, source, line, column, error);
  Http.clientLog([text, ...journal.latest(JOURNAL_LINES)].join('\n'));
  if (getGameObj('ViewControl')?.viewType === BATTLE) SocketControl.sendFightLog(message);
}

/** Errors that no code caught, and those that the engine kept from doing harm, go to the log service. */
export function reportErrors(): void {
  onPageError(report);
  errorSink.report = (origin, error) => {
    console.error(`${origin}:`, error);
    report({ message: origin, source: '', line: 0, column: 0, error });
  };
}
