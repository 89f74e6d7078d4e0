import auth from './ja/auth.json'
import common from './ja/common.json'
import conversation from './ja/conversation.json'
import course from './ja/course.json'
import feedback from './ja/feedback.json'
import lessons from './ja/lessons.json'
import profile from './ja/profile.json'
import review from './ja/review.json'
import settings from './ja/settings.json'
import video from './ja/video.json'

export default { common, auth, settings, profile, course, lessons, conversation, video, feedback, review }
