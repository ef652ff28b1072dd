import type { FieldsOf, Given, ReplyOf } from '../../core/connection/types.ts';
import { register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import type { Requests } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    TowerRequests: TowerRequests;
  }
}

/**
 * The camp towers share their commands and climb side by side, but the connection drops a request whose command is
 * under way. Here such a request waits for its turn.
 */
export class TowerRequests {
  readonly #waiting = new Set<{ command: number; send(): void }>();

  /** The player reads why the server has refused it. */
  send<Command extends keyof Requests>(
    command: Command,
    fields: Given<Command, FieldsOf<Command>>,
    answered: (reply: ReplyOf<Command>) => void,
    refused?: () => void,
  ): void {
    const failed = (text: string) => {
      TipsControl.show(text, true);
      refused?.();
    };
    this.#waiting.add({ command, send: () => SocketControl.send(command, fields, answered, this, failed) });
    this.upDate();
  }

  upDate(): void {
    for (const request of this.#waiting) {
      if (SocketControl.isWaiting(request.command)) continue;
      this.#waiting.delete(request);
      request.send();
    }
  }
}
register('TowerRequests', TowerRequests);
