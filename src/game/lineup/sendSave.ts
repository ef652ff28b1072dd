import type { FieldsOf, Given, ReplyOf } from '../../core/connection/types.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import type { DeployInfo, Requests } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { TIP } from './tips.ts';

/**
 * Sends a request that saves a line-up, so that a mode can chain several: `(await heroes) && talismans`. `store` takes
 * the reply at once and says whether it was of use. A refusal is told to the player and ends in false.
 */
export function sendSave<Command extends keyof Requests>(
  command: Command,
  fields: Given<Command, FieldsOf<Command>>,
  store: (reply: ReplyOf<Command>) => boolean,
): Promise<boolean> {
  if (SocketControl.isWaiting(command)) {
    TipsControl.showById(TIP.tooFast);
    return Promise.resolve(false);
  }
  return new Promise((resolve) => {
    const answered = (reply: ReplyOf<Command>) => {
      let isStored = false;
      try {
        isStored = store(reply);
      } finally {
        resolve(isStored);
      }
    };
    const refused = (text: string) => {
      TipsControl.show(text, true);
      resolve(false);
    };
    SocketControl.send(command, fields, answered, SocketControl, refused);
  });
}

/** For the usual reply, which carries the saved record. One without it is ignored. */
export const keepRecord =
  (store: (record: DeployInfo) => void) =>
  ({ deployModel }: { deployModel?: DeployInfo }): boolean => {
    if (deployModel) store(deployModel);
    return deployModel !== undefined;
  };
