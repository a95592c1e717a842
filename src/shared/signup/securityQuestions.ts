export const securityQuestions = [
  'What is the name of your favorite pet?',
  "What is your mother's maiden name?",
  'Who was your first teacher?',
  'When is your wedding anniversary?',
  'Who is your favorite uncle?',
  'Who is your favorite auntie?',
  'Who is your favorite author?',
] as const;

export type SecurityQuestion = (typeof securityQuestions)[number];
