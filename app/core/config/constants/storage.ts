/** Names of the key-value store's entries. Those marked reserved are neither read nor written. */
export const STORAGE = {
  /** The chosen `LanguagePref`. */
  language: 'language',
  /** How many times the signed-in app has been opened. */
  visitCount: 'visit_count',
  /** Set once the user has rated the app; the rating popup then stays away. */
  dontShowReviewPopup: 'dont_show_review_pop',
  /** The AI assistant that the user chose last. */
  selectedAiAssistantService: 'selected_ai_assistant_service',
  /** Stem of one entry a user: the stem, "_" and the user's id. */
  hideCorpInviteModal: 'hide_corp_invite_modal',
  /** The app store's release that the user was last asked to take. */
  skippedAppUpdate: 'skipped-app-update',
  /** The plans whose featured activity has greeted the user. */
  greetedPlans: 'greeted-plans',
  /** "false" once the user has gone on from the challenges' welcome. */
  challengeWelcome: 'show_challenge_welcome_screen',
  /** "false" once the user has been told of the company's challenges. */
  corporateChallenge: 'show_corporate_challenge_pop_up',
  /** Stem of one entry a tracker: what this phone has taken over of its reminder. */
  trackerReminder: 'tracker_reminder',
  /** Set once the user has been told why sessions want "nearby devices". */
  headphonesExplained: 'headphones-explained',
  /** The screen over which the camera is open. */
  cameraPlace: 'camera-place',

  // Reserved
  wpAuth: 'auth-token',
  jwtToken: 'jwt-token',
  user: 'user',
  wpCookies: 'wp-cookies',
  setPin: 'setPin',
  isValid: 'isValid',
  videoCallPermission: 'video-call-permission',
  session: 'session',
  chatLastFetched: 'chatLastFetched',
  lastUpdate: 'last-update',
  OTAVersion: 'ota-version',
} as const;
