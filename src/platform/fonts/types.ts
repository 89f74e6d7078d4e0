/** The names by which styles ask for a face. */
export type FaceName =
  'Poppins-Light' | 'Poppins-Regular' | 'Poppins-Medium' | 'Poppins-SemiBold' | 'Poppins-Bold'
