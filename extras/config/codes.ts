export const CountryCode = { CN: 'cn', ID: 'id' } as const;

/** Names of map effects. */
export const AniId = { ID_RABBIT: '1001' } as const;
