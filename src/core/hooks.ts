/** What `src/core/` needs from code that it can't import. That code enters itself here; until then nothing happens. */
export const hooks = {
  /** A message that rises and leaves; red when it tells of a failure. */
  toast(_text: string, _isError?: boolean): void {},
  /** The mark that the game waits for replies, by command. */
  busy: {
    add(_command: number): void {},
    remove(_command: number): void {},
  },
  /** Why the player can't have what he asks for any more. Then the server isn't asked, except for what only reads. */
  refusal(_fields: object): string | undefined {
    return undefined;
  },
  /** The connection ended by itself: the player has to sign in again. */
  connectionLost(): void {},
};
