/*
 * Holds the English wording of the pages around signing in, one group for each page, under the
 * page's name. Hooks and helpers take the type of their `t` from a group's `english`, so a key
 * that is renamed here has to be renamed where it is read. Some of the wording repeats limits that
 * the code checks elsewhere, and some of it is compared while the app runs, so a change of words
 * can need a change of code.
 */
import { pageTexts } from '../core/i18n/useTranslate';

/**
 * Keys with a hyphen can be read only in brackets, as in `t['welcome-to']`.
 */
export const welcomeTexts = pageTexts('welcome', {
  'welcome-to': 'Welcome to',
  'welcome-subhead': 'Let us guide you through your journey to achieve your goals',
  'get-started': 'Get Started',
  'change-lang': 'Change language',
});

/**
 * Most of the wording comes in pairs, one for a phone number and one for an e-mail address, so a
 * change to one half usually concerns the other.
 */
export const getStartedTexts = pageTexts('GetStarted', {
  getStarted: 'Get started',
  enterPhoneToContinue: 'Enter your phone number to continue to your account',
  enterEmailToContinue: 'Enter your email address to continue to your account',
  phonePlaceholder: 'Phone Number',
  emailPlaceholder: 'Email Address',
  continueBtn: 'Continue',
  useEmailBtn: 'Use email address',
  usePhoneBtn: 'Use phone number instead',
  orDivider: 'OR',
  continueWithGoogle: 'Continue with Google',
  invalidPhoneError: 'Please enter a valid phone number',
  invalidEmailError: 'Please enter a valid email address',
});

/**
 * The placeholder promises six digits, whereas the one for sign-up allows four or six.
 */
export const loginTexts = pageTexts('Login', {
  welcomeBack: 'Welcome Back',
  enterPasswordSubtitle: 'Enter your password to sign in to your account',
  passwordLabel: 'Password',
  forgotPassword: 'Forgot password?',
  signInBtn: 'Sign In',
  loggingIn: 'Logging in...',
  validPasswordError: 'Please enter a valid password',
  otpVerificationLabel: 'OTP Verification',
  otpVerificationLabelTOTP: 'Authenticator app verification code',
  otpVerificationLabelEMAIL: 'Email verification code',
  otpVerificationLabelSMS: 'SMS verification code',
  otpPlaceholder: 'Enter 6-digit OTP',
  enterOtpError: 'Please enter the OTP',
});

/**
 * Shared by the sign-up and the new password, so both word a broken rule alike. The keys are those
 * that `validatePassword` asks of its texts. The 8 is written out here and checked there:
 * "Abcdef1", with seven characters, gets the first message. The function of the same name beside
 * that check gives the rules, not their wording.
 */
const passwordRules = {
  passwordTooShort: 'Password too short. Minimum length: 8',
  passwordNumberError: 'Password must include a number',
  passwordCaseError: 'Password must have at least one uppercase and lowercase letter',
};

/**
 * `useSignUp` finds out whether a code is being sent by comparing the running task's text with
 * `sendingOtp`. That text must therefore differ from `creatingAccount` and `processing`, or those
 * steps would pass for sending, too. The lengths in `otpPlaceholder` are those that the form
 * accepts, and `passwordRuleLength` names the minimum of 8 once more.
 */
export const signUpTexts = pageTexts('SignUp', {
  createAccount: 'Create your account',
  completeDetails: 'Complete your details to get started',
  fullNameLabel: 'Full Name',
  namePlaceholder: 'Enter your name',
  passwordLabel: 'Password',
  phoneOptionalLabel: 'Phone No. (Optional)',
  emailOptionalLabel: 'Email (Optional)',
  phonePlaceholder: 'Phone number',
  emailPlaceholder: 'name@example.com',
  inviteCodeLabel: 'Have a corporate invite code?',
  corporateInviteCodeLabel: 'Corporate Invite Code (Optional)',
  inviteCodePlaceholder: 'Enter your invite code',
  createAccountBtn: 'Create Account',
  creatingAccount: 'Creating account...',
  sendingOtp: 'Sending OTP...',
  processing: 'Processing...',
  invalidNameError: 'Please enter a valid name',
  invalidPhoneError: 'Please enter a valid phone number',
  invalidEmailError: 'Please enter a valid email address',

  otpVerificationLabel: 'OTP Verification',
  otpPlaceholder: 'Enter 4 or 6-digit OTP',
  enterOtpError: 'Please enter the OTP sent to you',
  resendOtp: 'Resend OTP',
  otpSent: 'OTP sent successfully',
  otpSentEmail: 'OTP sent via email',
  otpSentWhatsapp: 'OTP sent via WhatsApp',
  otpSentSms: 'OTP sent via SMS',

  ...passwordRules,
  passwordRuleLength: 'At least 8 characters',
  passwordRuleNumber: 'Contains a number',
  passwordRuleCase: 'Contains uppercase and lowercase letters',

  otpChannelWhatsapp: 'WhatsApp',
  otpChannelSms: 'SMS',
  tryAnotherWay: 'Try another way',
  getCodeViaWhatsapp: 'Get a code via WhatsApp',
  getCodeViaSms: 'Get a code via SMS',
  lastUsed: 'Last Used',
  signUpViaEmail: 'Sign up via Email',
  useEmailAddressInstead: 'Use email address instead',
  verifyLater: 'Verify Later',
  skipPhoneVerification: 'Skip phone verification',
});

/**
 * Both subtitles quote the word "next", which is the label in `nextBtn`; whoever renames the
 * button has to change them as well.
 */
export const resetPasswordTexts = pageTexts('ResetPassword', {
  forgotPassword: 'Forgot Password?',
  noWorriesSubtitle: "No worries! Let's start recovering your account.",
  codeSent: 'Code Sent!',
  checkPhoneSubtitle: 'Please check your phone for the recovery code. Press "next" when ready.',
  checkEmailSubtitle: 'Please check your email for the recovery code. Press "next" when ready.',
  nextBtn: 'Next',
  verifyBtn: 'Verify',
  sendRecoveryCodeBtn: 'Send Recovery Code',
  sendingCode: 'Sending code...',
  verifying: 'Verifying...',
  accountNotFound: 'Account not found',
  invalidPhoneError: 'Please enter a valid phone number',
  invalidEmailError: 'Please enter a valid email address',
  phonePlaceholder: 'Phone number',
  emailPlaceholder: 'name@example.com',
});

/**
 * `passwordMatchError` has no rule in `validatePassword`, which sees a single password and cannot
 * compare two.
 */
export const setNewPasswordTexts = pageTexts('SetNewPassword', {
  setNewPassword: 'Set New Password',
  createPasswordSubtitle: "Please create a new password that you don't use on any other site.",
  newPasswordLabel: 'New Password',
  confirmPasswordLabel: 'Confirm Password',
  savePasswordBtn: 'Save Password',
  savingPassword: 'Saving password...',
  passwordMatchError: "Oops! Passwords don't match.",
  ...passwordRules,
  attemptFailed: 'Attempt to set password failed',
  passwordUpdated: 'Password Updated!',
  passwordUpdatedSubtitle:
    'Your password has been changed successfully. You can now sign in with your new password.',
  continueToLoginBtn: 'Continue to Login',
});

/**
 * `weSentCodeTo` is half a sentence and makes sense only with the destination after it.
 */
export const verifyPassOtpTexts = pageTexts('VerifyPassOTP', {
  enterVerificationCode: 'Enter Verification Code',
  weSentCodeTo: "We've sent a 6-digit code to",
  verifyingCode: 'Verifying code...',
  invalidCode: 'Invalid code',
});

export const authFooterTexts = pageTexts('AuthFooter', {
  securePrivate: 'Secure & Private',
  hipaaCompliant: 'Your data is encrypted and HIPAA-compliant',
});

/**
 * `cancel` and `logout` also label the buttons of the warning about unsaved words in `useSignOut`,
 * so they have to fit as answers there, too.
 */
export const confirmLogoutTexts = pageTexts('confirmLogout', {
  'want-logout': 'Do you want to logout?',
  cancel: 'Cancel',
  logout: 'Logout',
});
