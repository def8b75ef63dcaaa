/** Apart from the other `TestIds`, of which the start needs none. */
export const TestModal = {
  privacyButton: 'testID_Modal_隐私协议同意按钮',
  guideButton: 'testID_Modal_引导按钮',
} as const;
