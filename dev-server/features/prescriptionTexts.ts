/** What the server has in each language that prescriptions are written in. */
export const languages = [
  { name: 'English', code: 'en' },
  { name: 'Deutsch', code: 'de' },
  { name: 'Français', code: 'fr' },
];

/** English, German, French. */
export type Words = readonly [string, string, string];

export const inLanguage = (words: Words, code: string): string =>
  words[languages.findIndex((one) => one.code === code)] ?? words[0];

export const texts: Record<string, Words | undefined> = {
  prescription: ['Prescription', 'Rezept', 'Ordonnance'],
  male: ['Male', 'Männlich', 'Homme'],
  female: ['Female', 'Weiblich', 'Femme'],
  'select-language': ['Select Language', 'Sprache wählen', 'Choisir la langue'],
  add: ['Add', 'Hinzufügen', 'Ajouter'],
  search: ['Search', 'Suchen', 'Rechercher'],
  medicine: ['Medicine', 'Arzneimittel', 'Médicament'],
  submit: ['Submit', 'Absenden', 'Envoyer'],
  'cant-add-fields': [
    "Can't add more than 10 fields",
    'Mehr als 10 Einträge sind nicht möglich',
    "Impossible d'ajouter plus de 10 entrées",
  ],
  by: ['by', 'von', 'par'],
  'add-medicine': ['Add medicine', 'Arzneimittel hinzufügen', 'Ajouter un médicament'],
  'dosage-frequency': ['Dosage & frequency', 'Dosierung und Häufigkeit', 'Dosage et fréquence'],
  duration: ['Duration', 'Dauer', 'Durée'],
  duration_type: ['Duration type', 'Einheit der Dauer', 'Unité de durée'],
  notes: ['Notes', 'Hinweise', 'Remarques'],
  'write-here': ['Write here', 'Hier schreiben', 'Écrire ici'],
  'add-dosage': ['Add Dosage', 'Dosis hinzufügen', 'Ajouter une dose'],
  dosage: ['Dosage', 'Dosis', 'Dose'],
  time: ['Time', 'Tageszeit', 'Moment'],
  'select-time': ['Select time', 'Tageszeit wählen', 'Choisir le moment'],
  event: ['Event', 'Anlass', 'Occasion'],
  'select-event': ['Select event', 'Anlass wählen', "Choisir l'occasion"],
  please_add_dosage: ['Please add dosage', 'Bitte eine Dosis hinzufügen', 'Ajoutez une dose'],
  day: ['Day(s)', 'Tag(e)', 'Jour(s)'],
  week: ['Week(s)', 'Woche(n)', 'Semaine(s)'],
  month: ['Month(s)', 'Monat(e)', 'Mois'],
  please_enter_amount: ['Please enter amount', 'Bitte die Menge angeben', 'Indiquez la quantité'],
  please_select_time: ['Please select time', 'Bitte die Tageszeit wählen', 'Choisissez le moment'],
  please_select_event: ['Please select event', 'Bitte den Anlass wählen', "Choisissez l'occasion"],
  select_duration_type: ['Select duration type', 'Einheit wählen', "Choisir l'unité"],
  please_enter_duration: ['Please enter duration', 'Bitte die Dauer angeben', 'Indiquez la durée'],
  please_select_duration_type: [
    'Please select duration type',
    'Bitte die Einheit der Dauer wählen',
    "Choisissez l'unité de durée",
  ],
  'enter-amount': ['Enter amount', 'Menge angeben', 'Indiquer la quantité'],
  'notes-character-limit': [
    "notes character can't be more than 200",
    'Hinweise haben höchstens 200 Zeichen',
    'Les remarques ne peuvent dépasser 200 caractères',
  ],
  'remove-prescription-medicine': [
    'Remove from prescription',
    'Vom Rezept nehmen',
    "Retirer de l'ordonnance",
  ],
  'edit-patient': ['Edit patient', 'Patient bearbeiten', 'Modifier le patient'],
  name: ['Name', 'Name', 'Nom'],
  'date-of-birth': ['Date of birth', 'Geburtsdatum', 'Date de naissance'],
  gender: ['Gender', 'Geschlecht', 'Sexe'],
  'select-gender': ['Select Gender', 'Geschlecht wählen', 'Choisir le sexe'],
  weight: ['Weight', 'Gewicht', 'Poids'],
  height: ['Height', 'Größe', 'Taille'],
  'blood-group': ['Blood Group', 'Blutgruppe', 'Groupe sanguin'],
  country: ['Country', 'Land', 'Pays'],
};
