const nothing = () => undefined;

/** These views open without data, and without an error. */
export const samples = {
  SelfAvaterBorder: nothing,
  SetUser: nothing,
  SetUserBack: nothing,
  SetUserChange: nothing,
  SetUserName: nothing,
};
