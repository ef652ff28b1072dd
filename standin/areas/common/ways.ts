interface Way {
  /** Where it leads, if not to the skip with its own id. */
  skipId?: number;
  icon?: string;
  /** What has to be open or running for it. */
  systemOpenId?: number;
  activityId?: number;
}

/** A row of `gainWayConfig`: where things come from, with a button that leads there. */
export const wayTo = (id: number, text: string, more: Way = {}) => ({
  id,
  text,
  skipId: id,
  icon: 'image/gainWay/event.png',
  recommend: 1,
  showAward: '0',
  ...more,
});
