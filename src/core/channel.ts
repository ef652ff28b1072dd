/** What the game asks of the channel through which it is played. */
export interface ChannelTexts {
  /** The channel's word filter. Answers once, with the text to use and whether it may be sent. */
  wordsVerify(text: string, done: (text: string, allowed: boolean) => void): void;
  copyTxt?(text: string): void;
}

/** The channel's adapter puts itself here when it starts; without one every word passes. */
export const channel: { texts: ChannelTexts; resPath: string; channelid: string } = {
  texts: { wordsVerify: (text, done) => done(text, true) },
  /** The edition's own folder of resources. */
  resPath: '',
  /** The entry within the channel by which the player came. */
  channelid: '',
};
