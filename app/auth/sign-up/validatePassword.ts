import { isFlagshipEdition } from '../../core/config/editions';

type Rule = 'length' | 'number' | 'case';

const isMet: Record<Rule, (password: string) => boolean> = {
  length: (password) => password.length >= 8,
  number: (password) => /[0-9]/.test(password),
  case: (password) => /[a-z]/.test(password) && /[A-Z]/.test(password),
};

/** The edition's rules for a new password, in the order in which they are told. */
export const passwordRules = (isFlagship = isFlagshipEdition): Rule[] =>
  isFlagship ? ['length', 'number', 'case'] : ['length'];

export const meets = (rule: Rule, password: string) => isMet[rule](password);

interface Texts {
  passwordTooShort: string;
  passwordNumberError: string;
  passwordCaseError: string;
}

/** Checks a new password. The message is that of the first rule that it breaks. */
export function validatePassword(password: string, texts: Texts, isFlagship = isFlagshipEdition) {
  const messages: Record<Rule, string> = {
    length: texts.passwordTooShort,
    number: texts.passwordNumberError,
    case: texts.passwordCaseError,
  };
  const broken = passwordRules(isFlagship).find((rule) => !meets(rule, password));
  return { valid: !broken, message: broken ? messages[broken] : '' };
}
