export const texts = {
  // Draft relay
  TXBW_NAME: '天下布武',

  // Wave event
};
