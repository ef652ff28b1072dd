import type { Replies, Requests } from '../../schema/types.ts';

/** The fields of a request. */
export type FieldsOf<Command> = Command extends keyof Requests ? Requests[Command] : never;
/** The record in a reply. One that only says yes needs no message, and has nothing to read. */
export type ReplyOf<Command> = Command extends keyof Replies ? Replies[Command] : object;

/** Fields that are left out are sent as 0 or "". Whatever else the handlers read back from `params` has to be there. */
export type Given<Command, Params> = Partial<FieldsOf<Command> & Params> & Omit<Params, keyof FieldsOf<Command>>;

/** Who hears how a request ends. */
export type Back<Command, Params> =
  | []
  | [
      handler: ((reply: ReplyOf<Command>, params: Params) => void) | null,
      thisObj: object,
      errorHandler?: (text: string, params: Params) => void,
    ];
