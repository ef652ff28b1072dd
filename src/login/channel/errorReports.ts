import { Http } from '../../core/Http.ts';
import { onPageError, type PageError } from '../../engine/platform.ts';
import { errorSink } from '../../engine/report.ts';
import { getSDK } from './getSDK.ts';
import { player } from './player.ts';

/** The same error in every frame says nothing new. */
const reported = new Set<string>();

function report({ message, source, line, column, error }: PageError): void {
  const { isBi, channelid } = getSDK();
  if (!isBi) return;
  const stack = error instanceof Error ? (error.stack ?? '') : '';
  const text = `${player()?.user_id ?? 0}_${channelid}_code_Error:${message}${source}_${line}_${column}${stack}`;
  if (reported.has(text)) return;
  reported.add(text);
  console.log(message, source, line, column, error);
  Http.clientLog(text);
}

/** Errors that no code caught, and those that the engine kept from doing harm, go to the log service. */
export function reportErrors(): void {
  onPageError(report);
  errorSink.report = (origin, error) => {
    console.error(`${origin}:`, error);
    report({ message: origin, source: '', line: 0, column: 0, error });
  };
}
