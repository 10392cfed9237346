/** What the steps of the platform's login tell each other. */
export const LoginEvent = {
  SDK_LOGIN_START: 'SDK_LOGIN_START',
  SDK_LOGIN_COMPLETE: 'SDK_LOGIN_COMPLETE',
  ID_CHECK_COMPLETE: 'ID_CHECK_COMPLETE',
} as const;
