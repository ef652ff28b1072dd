/** What an open game may show or hold otherwise than a page that is loaded anew, each with its reason. */
const rows: readonly [finding: RegExp, reason: string][] = [
  [/^ChatService\b|\.chat\./, 'Lines of the chat are not kept.'],
  [/^OnlineRewardsService\./, 'It counts on from the login.'],
  [/^(SecretService|DefenseService)\.\S*(award|[mM]inute)\b/, 'Between two replies the client adds up what has grown.'],
  [/\.is(Init|Msg|Loaded|Known|Fetched) is false\b/, 'It asks when that is needed.'],
  [/\.#?(prefetch|tries)\b/, 'How often it has asked says nothing.'],
];

export const mayDiffer = (finding: string): boolean => rows.some(([pattern]) => pattern.test(finding));
